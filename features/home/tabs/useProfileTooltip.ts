import { useEffect, useState } from 'react';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import { ToolTipNames } from '@/ui/tooltip/toolTips';
import { isToolTipViewed, markToolTipViewed } from '@/ui/tooltip/viewedToolTips';

const SHOWN_MS = 3000;

/** The wallet hint goes before it. */
const isNextHint = async () =>
  (await isToolTipViewed(ToolTipNames.WALLET_BALANCE_FTUE)) &&
  !(await isToolTipViewed(ToolTipNames.EDIT_PROFILE_TOOLTIP));

/** The edit-profile hint: once on a device. If it loses its turn while it shows, it does not count as seen. */
export function useProfileTooltip(enabled: boolean) {
  const { setReadyToShowTooltip } = useGlobalContext();
  const [isDue, setDue] = useState(false);

  useEffect(() => {
    if (!enabled) return undefined;
    let hasTurn = true;
    void isNextHint().then((isNext) => hasTurn && setDue(isNext));
    return () => {
      hasTurn = false;
      setDue(false);
    };
  }, [enabled]);

  const handleClose = () => {
    setDue(false);
    void markToolTipViewed(ToolTipNames.EDIT_PROFILE_TOOLTIP);
    setReadyToShowTooltip(false);
  };
  useTimeout(handleClose, isDue && SHOWN_MS);

  return { shouldShowProfileTooltip: enabled && isDue, handleClose };
}
