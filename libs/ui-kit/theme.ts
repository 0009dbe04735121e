import type { StyleProp, ViewStyle } from 'react-native';

/** The look of the kit's sheets. */
export interface UiKitTheme {
  /** The edition's brand word. */
  source: 'tavun' | 'mivo';
  colors: Record<'backdrop' | 'background' | 'handle' | 'text' | 'border', string>;
  styles?: Partial<Record<'container' | 'handle' | 'backdrop', StyleProp<ViewStyle>>>;
}

type ThemeOverrides = Partial<Omit<UiKitTheme, 'colors'>> & { colors?: Partial<UiKitTheme['colors']> };

export const tavunDefaultTheme: UiKitTheme = {
  source: 'tavun',
  colors: {
    backdrop: 'rgba(0, 0, 0, 0.75)',
    background: '#1a1a1a',
    handle: '#666666',
    text: '#ffffff',
    border: 'rgba(255, 255, 255, 0.2)',
  },
};

export const mivoDefaultTheme: UiKitTheme = {
  source: 'mivo',
  colors: {
    backdrop: 'rgba(0, 0, 0, 0.5)',
    background: '#ffffff',
    handle: '#dddddd',
    text: '#000000',
    border: 'rgba(0, 0, 0, 0.1)',
  },
};

/** Colours and styles are merged one by one; an overriding style replaces the base's style whole. */
export function createTheme(base: UiKitTheme, overrides: ThemeOverrides): UiKitTheme {
  return {
    ...base,
    ...overrides,
    colors: { ...base.colors, ...overrides.colors },
    styles: { ...base.styles, ...overrides.styles },
  };
}
