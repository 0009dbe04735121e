import { Path, Svg } from '@/platform/views/svg';

interface OvalGuideProps {
  width: number;
  height: number;
  ovalWidth: number;
  ovalHeight: number;
  dimColor: string;
  lineColor: string;
}

/** Dims a box but for an oval in its middle, which has a dashed outline. */
export function OvalGuide({ width, height, ovalWidth, ovalHeight, dimColor, lineColor }: OvalGuideProps) {
  const half = `a${ovalWidth / 2} ${ovalHeight / 2} 0 1 0`;
  const oval = `M${(width - ovalWidth) / 2} ${height / 2}${half} ${ovalWidth} 0${half} ${-ovalWidth} 0z`;
  return (
    <Svg aria-hidden width={width} height={height} style={{ flexShrink: 0 }}>
      <Path d={`M0 0H${width}V${height}H0z${oval}`} fill={dimColor} fillRule="evenodd" />
      <Path
        d={oval}
        fill="none"
        stroke={lineColor}
        strokeWidth={4}
        strokeDasharray="10 10"
        strokeLinecap="round"
      />
    </Svg>
  );
}
