import { useWindowDimensions } from 'react-native';

/** With letters much above the usual size, a button has no room beside a text or another button: it goes below. */
export const useLargeLetters = () => useWindowDimensions().fontScale > 1.1;
