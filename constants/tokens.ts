import { theme } from './theme';
import { typography } from './typography';

export const spacing = { xs: 4, sm: 8, s10: 10, md: 12, lg: 16, xl: 20, xxl: 24, xxxl: 32, xxxxl: 48 };

export const borderRadius = { none: 0, xs: 1, sm: 4, md: 8, lg: 12, xl: 16, xxl: 20, xxxl: 24, full: 9999 };

/** The first palette, not the `colors` of colors.ts. */
export const colors = theme.colors;

export { typography };

export const tokens = { spacing, borderRadius, colors, typography };
