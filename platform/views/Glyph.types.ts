export interface GlyphProps {
  /** SVG path data on a square of 256 units; without it the square stays empty. */
  path: string | undefined;
  size: number;
  color: string;
}
