import { colors } from '@/constants/colors';

/** The faint ground and frame of most cards. */
export const cardStyle = {
  borderWidth: 1,
  borderRadius: 16,
  borderColor: colors.whiteOpacity.white10,
  backgroundColor: colors.whiteOpacity.white5,
} as const;
