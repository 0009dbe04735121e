import { borderRadius, colors, spacing } from '@/constants/tokens';
import { createTheme, tavunDefaultTheme } from '@/libs/ui-kit/theme';

/** The look of every sheet about a therapy session. */
export const therapistSessionSheetTheme = createTheme(tavunDefaultTheme, {
  colors: {
    background: colors.base.black100,
    backdrop: colors.blackOpacity.black75,
    handle: colors.whiteOpacity.borders,
    border: colors.whiteOpacity.bordersAndButtons,
    text: colors.base.white,
  },
  styles: {
    handle: { paddingTop: spacing.sm, paddingBottom: 0 },
    container: { borderTopLeftRadius: borderRadius.xl, borderTopRightRadius: borderRadius.xl },
  },
});
