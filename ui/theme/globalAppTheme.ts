import { borderRadius, colors, spacing, tokens, typography } from '@/constants/tokens';
import { certificateTheme } from './certificateTheme';
import { languageTheme } from './languageTheme';

export { borderRadius, certificateTheme, colors, languageTheme, spacing, tokens, typography };

/** The themes that the app hands to its libraries. */
export const features = { certificate: certificateTheme, language: languageTheme };
type Features = typeof features;

export const globalAppTheme = { tokens, features };

export const certificateTokens = { spacing, borderRadius, typography };

export const getTheme = () => globalAppTheme;
export const getTokens = () => tokens;
export const getFeatures = () => features;

export function getFeatureTheme<Name extends keyof Features>(name: Name): Features[Name];
export function getFeatureTheme(name: string): Features[keyof Features] | undefined;
export function getFeatureTheme(name: string) {
  return Object.entries(features).find(([key]) => key === name)?.[1];
}
