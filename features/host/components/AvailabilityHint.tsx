import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { ToolTip } from '@/ui/tooltip/ToolTip';
import { ToolTipContent, ToolTipNames } from '@/ui/tooltip/toolTips';
import { useIsClearForHints } from '@/ui/tooltip/useIsClearForHints';

/** The hint at the switches. It holds the other hints back while it shows. */
export function AvailabilityHint({ mayShow }: { mayShow: boolean }) {
  const { readyToShowTooltip, setReadyToShowTooltip } = useGlobalContext('readyToShowTooltip');
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [stage, setStage] = useState<'waiting' | 'open' | 'closed'>('waiting');
  const isItsTurn = useIsClearForHints(mayShow && readyToShowTooltip && stage === 'waiting');
  // By now the tip has closed itself if it has been seen before.
  if (isItsTurn && stage === 'waiting') setStage('open');

  const isOpen = stage === 'open';
  useEffect(() => {
    if (isOpen) setReadyToShowTooltip(false);
  }, [isOpen, setReadyToShowTooltip]);

  return (
    <ToolTip
      name={ToolTipNames.TOGGLE_AVAILABILITY}
      text={ToolTipContent.TOGGLE_AVAILABILITY}
      showTooltip={isOpen && isFocused}
      setShowTooltip={() => setStage('closed')}
      onClose={() => setReadyToShowTooltip(true)}
      styles={{ container: { top: top + 155 } }}
    />
  );
}
