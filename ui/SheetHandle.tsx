import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';

/** The short bar at the top of a `TavunBottomSheet`. */
export function SheetHandle({ marginVertical = 12 }: { marginVertical?: number }) {
  return <View style={[styles.handle, { marginVertical }]} />;
}

const styles = StyleSheet.create({
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    borderRadius: 2,
    backgroundColor: colors.whiteOpacity.white40,
  },
});
