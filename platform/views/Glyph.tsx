import { Path, Svg } from './svg';

interface GlyphProps {
  /** SVG path data on a square of 256 units; without it the square stays empty. */
  path: string | undefined;
  size: number;
  color: string;
}

export const Glyph = ({ path, size, color }: GlyphProps) => (
  <Svg width={size} height={size} viewBox="0 0 256 256">
    {path ? <Path d={path} fill={color} /> : null}
  </Svg>
);
