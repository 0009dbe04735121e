import type { GlyphProps } from './Glyph.types';

/** Plain SVG, which keeps react-native-svg out of the browser's first load. */
export function Glyph({ path, size, color }: GlyphProps) {
  return (
    <svg width={size} height={size} viewBox="0 0 256 256" fill={color}>
      <path d={path} />
    </svg>
  );
}
