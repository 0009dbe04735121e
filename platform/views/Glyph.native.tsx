import Svg, { Path } from 'react-native-svg';
import type { GlyphProps } from './Glyph.types';

export function Glyph({ path, size, color }: GlyphProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 256 256">
      {path ? <Path d={path} fill={color} /> : null}
    </Svg>
  );
}
