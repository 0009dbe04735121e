import { logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { attempt } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { updateUserDetails } from '../../profile/updateUserDetails';
import { ON_HOME_SCREEN } from '../events';

const ACKNOWLEDGED = { acknowledged_community_guidelines: true };

/** Asks once. The server hears of the agreement as soon as it can be reached; if the app ends before, the next start asks. */
export function useGuidelines() {
  const { user, setUser, rechargeCount } = useGlobalContext('user', 'rechargeCount');

  function onAgree() {
    logTapEvent(AnalyticsConstants.TAP_AGREE_CTA, {
      ...ON_HOME_SCREEN,
      [AnalyticsConstants.RECHARGE_COUNT]: rechargeCount,
    });
    setUser((current) => current && { ...current, ...ACKNOWLEDGED });
    void attempt('Error saving the agreement to the guidelines:', () =>
      updateUserDetails(ACKNOWLEDGED, { untilAnswered: true, shouldInitializeApp: false }),
    );
  }

  return { isRequested: user !== null && user.acknowledged_community_guidelines !== true, onAgree };
}
