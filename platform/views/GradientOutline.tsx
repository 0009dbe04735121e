import { useId } from 'react';
import type { GradientOutlineProps } from './GradientOutline.types';

/** Plain SVG, like `Glyph`. */
export function GradientOutline({ width, height, radius, stops }: GradientOutlineProps) {
  // A page has one set of ids, and a gradient in a hidden picture paints nothing.
  const id = useId();
  return (
    <svg width={width} height={height}>
      <defs>
        <linearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {stops.map(([offset, opacity]) => (
            <stop key={offset} offset={offset} stopColor="#FFFFFF" stopOpacity={opacity} />
          ))}
        </linearGradient>
      </defs>
      <rect
        x={0.5}
        y={0.5}
        width={width - 1}
        height={height - 1}
        rx={radius}
        fill="none"
        stroke={`url(#${id})`}
      />
    </svg>
  );
}
