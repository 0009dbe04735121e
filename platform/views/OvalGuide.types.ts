/** Dims a box but for an oval in its middle, which has a dashed outline. */
export interface OvalGuideProps {
  width: number;
  height: number;
  ovalWidth: number;
  ovalHeight: number;
  dimColor: string;
  lineColor: string;
}
