import { ToolTipContent } from '@/ui/tooltip/toolTips';
import { HintBubble } from './HintBubble';

interface CertifiedToolTipProps {
  handleCloseTooltip: () => void;
  onTapTooltip: () => void;
}

const BELOW_BADGE = { top: 62, right: 8 };

export function CertifiedToolTip({ handleCloseTooltip, onTapTooltip }: CertifiedToolTipProps) {
  return (
    <HintBubble
      text={ToolTipContent.CERTIFICATE_BADGE_FTUE}
      pointsTo="top"
      style={BELOW_BADGE}
      onPress={() => {
        onTapTooltip();
        handleCloseTooltip();
      }}
      onClose={handleCloseTooltip}
    />
  );
}
