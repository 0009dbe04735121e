import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { ToolTip } from '@/ui/tooltip/ToolTip';
import { ToolTipNames } from '@/ui/tooltip/toolTips';
import { useFirstTimeHint } from '@/ui/tooltip/useFirstTimeHint';

/** The hint at the switches. It holds the other hints back while it shows. */
export function AvailabilityHint({ mayShow }: { mayShow: boolean }) {
  const { readyToShowTooltip, setReadyToShowTooltip } = useGlobalContext('readyToShowTooltip');
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const hint = useFirstTimeHint(ToolTipNames.TOGGLE_AVAILABILITY, mayShow && readyToShowTooltip);

  const isOpen = hint.showTooltip;
  useEffect(() => {
    if (isOpen) setReadyToShowTooltip(false);
  }, [isOpen, setReadyToShowTooltip]);

  return (
    <ToolTip
      {...hint}
      showTooltip={isOpen && isFocused}
      onClose={() => setReadyToShowTooltip(true)}
      styles={{ container: { top: top + 155 } }}
    />
  );
}
