import { useWindowDimensions } from 'react-native';
import { ToolTip } from '@/ui/tooltip/ToolTip';
import { ToolTipNames } from '@/ui/tooltip/toolTips';
import { useFirstTimeHint } from '@/ui/tooltip/useFirstTimeHint';
import { useIsClearForHints } from '@/ui/tooltip/useIsClearForHints';
import { useControlsHeight } from '../controls/ControlsRow';

/** The first-time hint at the switch's button. It makes way for the switch's panel. */
export function SwitchHint({ pointsAtX, mayShow }: { pointsAtX: number; mayShow: boolean }) {
  const { width } = useWindowDimensions();
  const bottom = useControlsHeight() - 8;
  const hint = useFirstTimeHint(ToolTipNames.SWITCH_VIDEO_CALL_FTUE, useIsClearForHints(mayShow));

  return (
    <ToolTip
      {...hint}
      showTooltip={hint.showTooltip && mayShow}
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
