import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import type { GradientOutlineProps } from './GradientOutline.types';

export function GradientOutline({ width, height, radius, stops }: GradientOutlineProps) {
  return (
    <Svg width={width} height={height}>
      <Defs>
        <LinearGradient id="borderGrad" x1="0" y1="0" x2="1" y2="1">
          {stops.map(([offset, opacity]) => (
            <Stop key={offset} offset={offset} stopColor="#FFFFFF" stopOpacity={opacity} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect
        x={0.5}
        y={0.5}
        width={width - 1}
        height={height - 1}
        rx={radius}
        fill="none"
        stroke="url(#borderGrad)"
      />
    </Svg>
  );
}
