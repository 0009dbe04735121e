import type { OvalGuideProps } from './OvalGuide.types';
import { ovalGuidePaths } from './ovalGuidePaths';

export function OvalGuide(props: OvalGuideProps) {
  const { dim, outline } = ovalGuidePaths(props);
  return (
    <svg aria-hidden width={props.width} height={props.height} style={{ flexShrink: 0 }}>
      <path {...dim} />
      <path {...outline} />
    </svg>
  );
}
