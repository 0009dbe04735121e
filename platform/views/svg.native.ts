import type * as Kit from 'react-native-svg';

// The kit's index runs every element and filter of SVG. The first icon needs only these, which are the kit's own files.
export const Svg: typeof Kit.Svg = require('react-native-svg/src/elements/Svg').default;
export const Path: typeof Kit.Path = require('react-native-svg/src/elements/Path').default;

// These bring the rest, once something with a gradient is drawn.
export { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
