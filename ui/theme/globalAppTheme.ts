import { borderRadius, colors, spacing, tokens, typography } from '@/constants/tokens';
import { certificateTheme } from './certificateTheme';
import { languageTheme } from './languageTheme';

export { borderRadius, certificateTheme, colors, languageTheme, spacing, tokens, typography };

/** The themes that the app hands to its libraries. */
export const features = { certificate: certificateTheme, language: languageTheme };

export const globalAppTheme = { tokens, features };

export const certificateTokens = { spacing, borderRadius, typography };

export const getTheme = () => globalAppTheme;
export const getTokens = () => tokens;
export const getFeatures = () => features;
export const getFeatureTheme = (name: string) =>
  Object.entries(features).find(([feature]) => feature === name)?.[1];
