import { DISPLAY_FACE } from './displayFace';

/** One of two text style sheets. `fontStyles` has other sizes and faces under some of the same names. */
export const typography = {
  headline1: { fontSize: 32, fontWeight: '600', lineHeight: 36, fontFamily: DISPLAY_FACE },
  headline2: { fontSize: 28, fontWeight: '600', lineHeight: 32, fontFamily: DISPLAY_FACE },
  headline3: { fontSize: 24, fontWeight: '600', lineHeight: 30, fontFamily: DISPLAY_FACE },
  title1: { fontSize: 20, fontWeight: '600', lineHeight: 28, fontFamily: 'PlusJakartaSans-Semibold' },
  title2: { fontSize: 18, fontWeight: '600', lineHeight: 24, fontFamily: 'PlusJakartaSans-Semibold' },
  title3: { fontSize: 16, fontWeight: '600', lineHeight: 20, fontFamily: 'PlusJakartaSans-Semibold' },
  title4: { fontSize: 14, fontWeight: '600', lineHeight: 18, fontFamily: 'PlusJakartaSans-Semibold' },
  label1P: { fontSize: 16, lineHeight: 24, fontFamily: 'PlusJakartaSans-Bold' },
  label2P: { fontSize: 14, lineHeight: 20, fontFamily: 'PlusJakartaSans-Bold' },
  label3P: { fontSize: 12, lineHeight: 16, fontFamily: 'PlusJakartaSans-Bold' },
  label4P: { fontSize: 11, lineHeight: 16, fontFamily: 'PlusJakartaSans-Bold' },
  label1: { fontSize: 16, fontWeight: '400', lineHeight: 24, fontFamily: 'PlusJakartaSans-Regular' },
  label2: { fontSize: 14, fontWeight: '400', lineHeight: 20, fontFamily: 'PlusJakartaSans-Regular' },
  label3: { fontSize: 12, fontWeight: '400', lineHeight: 16, fontFamily: 'PlusJakartaSans-Regular' },
  label4: { fontSize: 11, fontWeight: '400', lineHeight: 16, fontFamily: 'PlusJakartaSans-Regular' },
  body1: { fontSize: 16, fontWeight: '400', lineHeight: 24, fontFamily: 'PlusJakartaSans-Regular' },
  body2: { fontSize: 14, fontWeight: '400', lineHeight: 20, fontFamily: 'PlusJakartaSans-Regular' },
  body3: { fontSize: 12, fontWeight: '400', lineHeight: 16, fontFamily: 'PlusJakartaSans-Regular' },
  body4: { fontSize: 11, fontWeight: '400', lineHeight: 16, fontFamily: 'PlusJakartaSans-Regular' },
  body5: { fontSize: 12, fontWeight: '400', lineHeight: 20, fontFamily: 'Poppins' },
} as const;

/** The faces that HTML from the server may use. */
export const SYSTEM_FONTS = ['Plus Jakarta Sans', 'Poppins_600SemiBold', DISPLAY_FACE];
