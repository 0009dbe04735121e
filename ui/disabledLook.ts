import { colors } from '@/constants/colors';

/** Every filled button that can't be pressed looks like this, unless its own screen says otherwise. */
export const disabledLook = { fill: colors.whiteOpacity.white20, label: colors.whiteOpacity.white50 };
