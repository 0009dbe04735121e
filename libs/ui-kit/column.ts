import { useWindowDimensions } from 'react-native';

const WIDEST = 600;
/** No phone is that wide, also when it is held sideways. */
const TABLET = 1000;

/** Also on a phone that unfolds into one. A tablet's window can be low, where two apps share the screen. */
export function useIsTablet(): boolean {
  const { width, height } = useWindowDimensions();
  return Math.min(width, height) >= WIDEST || width >= TABLET;
}

/** Of what is read, typed and pressed: a phone's whole window, or a column in the middle of a tablet's. */
export function useColumnWidth(): number {
  const { width } = useWindowDimensions();
  return useIsTablet() ? WIDEST : width;
}

/** Beside the column, for a ground that spans the window all the same. */
export const useColumnMargin = () => (useWindowDimensions().width - useColumnWidth()) / 2;

/** Makes something as wide as the column, and puts it in the middle of its parent. */
export const useColumn = () => ({ alignSelf: 'center', width: '100%', maxWidth: useColumnWidth() }) as const;
