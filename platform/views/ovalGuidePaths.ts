import type { OvalGuideProps } from './OvalGuide.types';

export function ovalGuidePaths({
  width,
  height,
  ovalWidth,
  ovalHeight,
  dimColor,
  lineColor,
}: OvalGuideProps) {
  const half = `a${ovalWidth / 2} ${ovalHeight / 2} 0 1 0`;
  const oval = `M${(width - ovalWidth) / 2} ${height / 2}${half} ${ovalWidth} 0${half} ${-ovalWidth} 0z`;
  return {
    dim: { d: `M0 0H${width}V${height}H0z${oval}`, fill: dimColor, fillRule: 'evenodd' },
    outline: {
      d: oval,
      fill: 'none',
      stroke: lineColor,
      strokeWidth: 4,
      strokeDasharray: '10 10',
      strokeLinecap: 'round',
    },
  } as const;
}
