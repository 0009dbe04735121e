import type { GlyphProps } from './Glyph.types';
import { Path, Svg } from './svg.native';

export function Glyph({ path, size, color }: GlyphProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 256 256">
      {path ? <Path d={path} fill={color} /> : null}
    </Svg>
  );
}
