import { Icon } from '@/ui/Icon';
import { Ripple } from '@/ui/Ripple';

/** A cross at the right edge. */
export const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <Ripple aria-label="Close" hitSlop={8} style={{ alignSelf: 'flex-end' }} onPress={onPress}>
    <Icon name="X" />
  </Ripple>
);
