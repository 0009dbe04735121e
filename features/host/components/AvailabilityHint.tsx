import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { ToolTip } from '@/ui/tooltip/ToolTip';
import { ToolTipContent, ToolTipNames } from '@/ui/tooltip/toolTips';
import { isToolTipViewed } from '@/ui/tooltip/viewedToolTips';

/** The first-time hint at the switches. It waits for its turn, and holds the other hints back while it shows. */
export function AvailabilityHint({ mayShow }: { mayShow: boolean }) {
  const { readyToShowTooltip, setReadyToShowTooltip } = useGlobalContext('readyToShowTooltip');
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [stage, setStage] = useState<'waiting' | 'open' | 'closed'>('waiting');
  const isItsTurn = mayShow && readyToShowTooltip && stage === 'waiting';

  useEffect(() => {
    if (!isItsTurn) return undefined;
    let isStale = false;
    void isToolTipViewed(ToolTipNames.TOGGLE_AVAILABILITY).then((isViewed) => {
      if (isViewed || isStale) return;
      setStage('open');
      setReadyToShowTooltip(false);
    });
    return () => void (isStale = true);
  }, [isItsTurn, setReadyToShowTooltip]);

  return (
    <ToolTip
      name={ToolTipNames.TOGGLE_AVAILABILITY}
      text={ToolTipContent.TOGGLE_AVAILABILITY}
      showTooltip={stage === 'open' && isFocused}
      setShowTooltip={() => setStage('closed')}
      onClose={() => setReadyToShowTooltip(true)}
      styles={{ container: { top: top + 155 } }}
    />
  );
}
