/**
 * The first of two palettes. `colors` (colors.ts) has other values under some of the same names, such as
 * `base.black`, and screens mix both: take a colour from the one it was designed with.
 */
export const theme = {
  colors: {
    primary: {
      light50: '#F6F0FF',
      light100: '#DAC3FE',
      light200: '#B381FD',
      light400: '#8A3FFC',
      dark500: '#1A0042',
      primary500: '#FF9E44',
      primary800: '#552A02',
    },
    secondary: {
      light50: '#FFFCE5',
      light400: '#FFEA2F',
      lime: '#FFE30A',
    },
    success: {
      light50: '#E4F7E4',
      light100: '#DCE8C4',
      light300: '#33BF30',
      light300Bg: 'rgba(51, 191, 48, 0.1)',
      light400: '#37BB34',
      dark500: '#15841B',
      dark600: '#185916',
      light300Bg15: 'rgba(74, 222, 128, 0.15)',
    },
    error: {
      light50: '#FBEAEA',
      light200: '#FF9499',
      light400: '#F03535',
      dark500: '#981B1B',
    },
    base: {
      white: '#FFFFFF',
      black: '#171A1D',
      black100: '#1E1E1E',
      black200: '#0E0E0E',
    },
    whiteOpacity: {
      cards: 'rgba(255, 255, 255, 0.05)',
      inputField: 'rgba(255, 255, 255, 0.1)',
      bordersAndButtons: 'rgba(255, 255, 255, 0.2)',
      borders: 'rgba(255, 255, 255, 0.4)',
      placeholderText: 'rgba(255, 255, 255, 0.6)',
      body: 'rgba(255, 255, 255, 0.8)',
      transparent: 'rgba(255, 255, 255, 0)',
    },
    blue: {
      light300: '#8BDDFB',
    },
    grey: {
      placeholder: '#AAAAAA',
      divider100: '#ECEDEE',
    },
    orange: {
      light50: '#FFF1E6',
      light400: '#FF8C33',
      light500: '#FF9E44',
      dark600: '#F8882E',
    },
    blackOpacity: {
      buttons: 'rgba(0, 0, 0, 0.6)',
      overlay: 'rgba(0, 0, 0, 0.4)',
      heavy: 'rgba(0, 0, 0, 0.9)',
      black75: 'rgba(0, 0, 0, 0.75)',
      transparent: 'rgba(0, 0, 0, 0)',
    },
    whiteOpacityNew: {
      white5: 'rgba(255, 255, 255, 0.05)',
      white10: 'rgba(255, 255, 255, 0.1)',
      white20: 'rgba(255, 255, 255, 0.2)',
      white40: 'rgba(255, 255, 255, 0.4)',
      white50: 'rgba(255, 255, 255, 0.5)',
      white60: 'rgba(255, 255, 255, 0.6)',
      white70: 'rgba(255, 255, 255, 0.7)',
      white80: 'rgba(255, 255, 255, 0.8)',
      white90: 'rgba(255, 255, 255, 0.9)',
      transparent: 'rgba(255, 255, 255, 0)',
    },
    layout: {
      primary: { color1: '#FB7800', color2: '#ED55D9' },
      secondary: { color1: '#6CF3AB', color2: '#110A1F' },
      tertiary: { color1: '#3C2173', color2: '#110A1F' },
    },
    darkBackground: '#040404',
  },
  buttons: {
    secondary: { borderRadius: 12, paddingHorizontal: 16, paddingVertical: 9 },
  },
  gradients: {
    dualCurrencyHomeBanner: ['#FFC99800', '#FFC99826', '#FFC99800'] as const,
  },
};
