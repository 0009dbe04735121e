import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

export function ScreenHeader({
  children,
  containerStyle,
}: PropsWithChildren<{ containerStyle?: StyleProp<ViewStyle> }>) {
  return <View style={[styles.row, containerStyle]}>{children}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
});
