import { useState, type ReactNode, type Ref } from 'react';
import {
  FlatList,
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  SectionList,
  StyleSheet,
  View,
  type FlatListProps,
  type GestureResponderEvent,
  type ScrollViewProps,
  type SectionListProps,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

// Every sheet stays above the keyboard, whichever field opened it.
export { TextInput as BottomSheetTextInput } from 'react-native';

interface AreaProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function BottomSheetView({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.fit, style]} />;
}

export function BottomSheetKeyboardAvoidingView({ children, style }: AreaProps) {
  const insets = useSafeAreaInsets();
  return (
    <BottomSheetView style={style}>
      <KeyboardAvoidingView behavior="height" keyboardVerticalOffset={insets.top} style={styles.fit}>
        {children}
      </KeyboardAvoidingView>
    </BottomSheetView>
  );
}

export function BottomSheetScrollView({
  style,
  onLayout,
  onContentSizeChange,
  ...props
}: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(Infinity);
  return (
    <ScrollArea style={style} fits={!props.horizontal && contentHeight < height + 1}>
      <ScrollView
        {...scrolling}
        {...props}
        onLayout={(event) => {
          setHeight(event.nativeEvent.layout.height);
          onLayout?.(event);
        }}
        onContentSizeChange={(width, heightNow) => {
          setContentHeight(heightNow);
          onContentSizeChange?.(width, heightNow);
        }}
      />
    </ScrollArea>
  );
}

export function BottomSheetFlatList<Item>({ style, ...props }: FlatListProps<Item>) {
  return (
    <ScrollArea style={style}>
      <FlatList {...scrolling} {...props} />
    </ScrollArea>
  );
}

export function BottomSheetSectionList<Item, Section>({ style, ...props }: SectionListProps<Item, Section>) {
  return (
    <ScrollArea style={style}>
      <SectionList {...scrolling} {...props} />
    </ScrollArea>
  );
}

/**
 * A list that begins to scroll takes the touch away from its sheet, except on iOS, where it does not scroll at all
 * while a view around it holds the touch. There the sheet is offered a touch that begins on a list only if the list
 * `fits`, and so has nothing to scroll.
 */
function ScrollArea({ children, style, fits }: AreaProps & { fits?: boolean }) {
  const hideFromSheet = (event: GestureResponderEvent) => {
    if (Platform.OS === 'ios' && !fits) event.stopPropagation();
    return false;
  };
  return (
    <BottomSheetView style={style} onStartShouldSetResponder={hideFromSheet}>
      {children}
    </BottomSheetView>
  );
}

const scrolling = { bounces: false, overScrollMode: 'never', keyboardShouldPersistTaps: 'handled' } as const;

const styles = StyleSheet.create({
  // Fills a sheet of fixed height, and gives a content-sized one its height.
  fit: { flexGrow: 1, flexShrink: 1 },
});
