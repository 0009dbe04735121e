import { useState } from 'react';
import { logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import type { Medium } from '@/core/models/host';
import { globalValues } from '@/core/state/globalValues';
import { useThrottle } from '@/core/utils/useThrottle';
import { useHostSession } from './useHostSession';

const THROTTLE_MS = 2000;

const toggleEvents = { audio: AnalyticsConstants.TOGGLE_AUDIO, video: AnalyticsConstants.TOGGLE_VIDEO };

export const statusWord = (isOn: boolean) => (isOn ? AnalyticsConstants.ONLINE : AnalyticsConstants.OFFLINE);

/** One medium's switch. `show` follows the server; `choose` is the host's will, and is sent. */
export function useMediumSwitch(medium: Medium) {
  const send = useThrottle(useHostSession().updateHostFeed, THROTTLE_MS);
  const [isOn, show] = useState(false);

  function choose(sessionId: number, next: boolean) {
    show(next);
    send(sessionId, next);
    const { user, walletBalance } = globalValues.getState();
    logTapEvent(toggleEvents[medium], {
      [AnalyticsConstants.WALLET_BALANCE]: walletBalance,
      [AnalyticsConstants.USER_ID]: user?.id,
      [AnalyticsConstants.STATUS]: statusWord(next),
    });
  }

  return { isOn, show, choose };
}
