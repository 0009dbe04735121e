import { useNavigation } from '@react-navigation/native';
import type { ComponentType, PropsWithChildren } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Modals } from '@/constants/routes';
import { dismissModal, frontRouteName, showBottomSheet } from '@/core/navigation/navigationService';
import { useAnimatedValue } from '@/libs/ui-kit/animation';
import { useColumn } from '@/libs/ui-kit/column';
import { useDeafAtFirst } from '@/libs/ui-kit/sheet/useDeafAtFirst';
import { dragSurface, useVerticalDrag } from '@/libs/ui-kit/sheet/useVerticalDrag';

/** A touch that moves less is a tap, perhaps on a button. */
const DRAG_START = 5;

interface SheetFrameOptions {
  /** The content can be dragged down, and closes beyond the threshold, in pixels. */
  swipeToClose?: boolean;
  swipeToCloseThreshold?: number;
  disableBackdropPress?: boolean;
  /** In the middle of the screen instead of at its foot; 80% of the window by default. */
  isPopup?: boolean;
  popupWidth?: number;
  popupHeight?: number;
}

/**
 * Makes a sheet of any component. While it is open it is a route of its own above the screen, so the back key closes
 * it. A sheet that its screen should own is a `TavunBottomSheet`.
 */
export const BottomSheet = {
  generate: <Props extends object>(Content: ComponentType<Props>, usual: SheetFrameOptions = {}) => ({
    open: (props: Props, options: SheetFrameOptions = {}) =>
      showBottomSheet({
        children: () => (
          <SheetFrame {...usual} {...options}>
            <Content {...props} />
          </SheetFrame>
        ),
      }),
    /** Does nothing if the sheet has gone already: a second tap must not close the screen. */
    close() {
      if (frontRouteName() === Modals.BOTTOM_SHEET) dismissModal();
    },
  }),
};

function SheetFrame({
  swipeToClose = false,
  swipeToCloseThreshold = 100,
  disableBackdropPress = false,
  isPopup = false,
  popupWidth,
  popupHeight,
  children,
}: PropsWithChildren<SheetFrameOptions>) {
  const navigation = useNavigation();
  const window = useWindowDimensions();
  const column = useColumn();
  const offset = useAnimatedValue(0);
  const close = () => navigation.goBack();

  const springBack = () => Animated.spring(offset, { toValue: 0, useNativeDriver: false }).start();
  const drag = useVerticalDrag({
    onMove: (distance) => offset.setValue(Math.max(distance, 0)),
    onRelease: (distance) => (distance > swipeToCloseThreshold ? close() : springBack()),
    onCancel: springBack,
    startsAfter: DRAG_START,
  });

  const opacity = offset.interpolate({
    inputRange: [0, 300],
    outputRange: [0.6, 0],
    extrapolate: 'clamp',
  });
  const size = isPopup
    ? { width: popupWidth ?? 0.8 * window.width, height: popupHeight ?? 0.8 * window.height }
    : { minHeight: 0.2 * window.height, maxHeight: 0.8 * window.height };

  return (
    <View style={[styles.layer, isPopup && styles.popupLayer, useDeafAtFirst(true)]}>
      <Animated.View style={[styles.backdrop, { opacity }]} />
      <Pressable
        role="button"
        aria-label="Dismiss"
        disabled={disableBackdropPress}
        style={styles.outside}
        onPress={close}
      />
      <Animated.View
        {...(swipeToClose && drag)}
        testID="sheet"
        style={[
          isPopup ? styles.popup : styles.sheet,
          column,
          size,
          swipeToClose && dragSurface,
          { transform: [{ translateY: offset }] },
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  popupLayer: { alignItems: 'center', justifyContent: 'center' },
  backdrop: { position: 'absolute', inset: 0, pointerEvents: 'none', backgroundColor: colors.base.black },
  outside: { position: 'absolute', inset: 0, cursor: 'auto' },
  sheet: { overflow: 'hidden', borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  popup: { overflow: 'hidden', borderRadius: 16 },
});
