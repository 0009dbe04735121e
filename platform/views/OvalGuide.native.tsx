import Svg, { Path } from 'react-native-svg';
import type { OvalGuideProps } from './OvalGuide.types';
import { ovalGuidePaths } from './ovalGuidePaths';

export function OvalGuide(props: OvalGuideProps) {
  const { dim, outline } = ovalGuidePaths(props);
  return (
    <Svg width={props.width} height={props.height}>
      <Path {...dim} />
      <Path {...outline} />
    </Svg>
  );
}
