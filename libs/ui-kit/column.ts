import { useWindowDimensions } from 'react-native';

/** The widest column. A window with room for one whichever way it is turned is a tablet's, for Android too. */
const WIDEST = 600;

/** On a tablet, and on a phone that unfolds into one. */
export function useIsTablet(): boolean {
  const { width, height } = useWindowDimensions();
  return Math.min(width, height) >= WIDEST;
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
