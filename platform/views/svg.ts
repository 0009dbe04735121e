import type * as Kit from 'react-native-svg';

/** A browser draws SVG by itself, from the same props, and so needs no kit in its bundle. */
const element = (name: string) => name as never;

export const Svg: typeof Kit.Svg = element('svg');
export const Path: typeof Kit.Path = element('path');
export const Defs: typeof Kit.Defs = element('defs');
export const LinearGradient: typeof Kit.LinearGradient = element('linearGradient');
export const Stop: typeof Kit.Stop = element('stop');
export const Rect: typeof Kit.Rect = element('rect');
