import { StyleSheet } from 'react-native';
import { colors } from '@/constants/colors';

/** Shared with the placeholder, so that nothing jumps when the switches arrive. */
export const switchTile = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: 12,
    backgroundColor: colors.whiteOpacity.white5,
  },
});
