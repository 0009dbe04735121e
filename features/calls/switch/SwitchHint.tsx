import { useState } from 'react';
import { useColumnWidth } from '@/libs/ui-kit/column';
import { ToolTip } from '@/ui/tooltip/ToolTip';
import { ToolTipContent, ToolTipNames } from '@/ui/tooltip/toolTips';
import { useIsClearForHints } from '@/ui/tooltip/useIsClearForHints';
import { useControlsHeight } from '../controls/ControlsRow';

/** The first-time hint at the switch's button. It makes way for the switch's panel. */
export function SwitchHint({ pointsAtX, mayShow }: { pointsAtX: number; mayShow: boolean }) {
  const width = useColumnWidth();
  const bottom = useControlsHeight() - 8;
  const [stage, setStage] = useState<'waiting' | 'open' | 'closed'>('waiting');
  const isItsTurn = useIsClearForHints(mayShow && stage === 'waiting');
  if (isItsTurn && stage === 'waiting') setStage('open');

  return (
    <ToolTip
      name={ToolTipNames.SWITCH_VIDEO_CALL_FTUE}
      text={ToolTipContent.SWITCH_VIDEO_CALL_FTUE}
      showTooltip={stage === 'open' && mayShow}
      setShowTooltip={() => setStage('closed')}
      styles={{
        container: { bottom, flexDirection: 'column-reverse' },
        tooltipPointer: {
          marginTop: -1,
          marginRight: 0,
          transform: [{ translateX: pointsAtX - width / 2 }, { rotate: '180deg' }],
        },
      }}
    />
  );
}
