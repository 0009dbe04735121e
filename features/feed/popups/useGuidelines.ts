import { useState } from 'react';
import { logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { attempt } from '@/core/errors';
import type { StoredUser } from '@/core/models/user';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useUpdateUserDetails } from '../../profile/useUpdateUserDetails';
import { ON_HOME_SCREEN } from '../events';

const ACKNOWLEDGED = { acknowledged_community_guidelines: true };

/** Asks until the server knows of the agreement. If it can't be told, the next start or user record asks again. */
export function useGuidelines() {
  const { user, setUser, rechargeCount } = useGlobalContext('user', 'rechargeCount');
  const { updateUserDetails } = useUpdateUserDetails();
  const [agreedAs, setAgreedAs] = useState<StoredUser | null>(null);

  async function handleGuidelineAgreement() {
    logTapEvent(AnalyticsConstants.TAP_AGREE_CTA, {
      ...ON_HOME_SCREEN,
      [AnalyticsConstants.RECHARGE_COUNT]: rechargeCount,
    });
    setAgreedAs(user);
    const answer = await attempt('Error saving the agreement to the guidelines:', () =>
      updateUserDetails(ACKNOWLEDGED),
    );
    if (!answer) return;
    // The update has usually brought a record that says so, and one more would reopen the sockets.
    setUser((now) => (!now || now.acknowledged_community_guidelines ? now : { ...now, ...ACKNOWLEDGED }));
  }

  return {
    isRequested: user !== null && user.acknowledged_community_guidelines !== true && user !== agreedAs,
    onAgree: () => void handleGuidelineAgreement(),
  };
}
