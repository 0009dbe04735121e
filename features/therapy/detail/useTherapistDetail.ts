import { useEffect, useEffectEvent } from 'react';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import { EVENT_NAMES } from '@/constants/eventNames';
import { useModal } from '@/libs/ui-kit/sheet/useModal';
import { getCardParams, trackBrowsing, trackCallFlow } from '../events';
import { useStartSession } from '../start/useStartSession';
import type { TherapistCardItem } from '../therapistRecords';
import { useUsernameGate } from '../username/useUsernameGate';

const SCREEN = AnalyticsConstants.THERAPIST_PROFILE_SCREEN;

export function useTherapistDetail(therapist: TherapistCardItem, goBack: () => void) {
  const { isBusy, bookSession, lowBalance } = useStartSession(SCREEN);
  const username = useUsernameGate(SCREEN);
  const designationSheet = useModal();
  const card = getCardParams(therapist);

  const trackViewed = useEffectEvent(() =>
    trackBrowsing(EVENT_NAMES.VIEWED_THERAPIST_PROFILE_SCREEN, 'SCREEN_VIEW', SCREEN, card),
  );
  useEffect(() => trackViewed(), []);

  /** Unlike the feed, it doesn't warn of a session that is still running. */
  function handleStartSession() {
    if (isBusy()) return;
    trackCallFlow(EVENT_NAMES.TAP_INITIATE_SESSION, 'TAP', SCREEN, { source: 'direct', ...card });
    username.withUsername(therapist, () =>
      bookSession({ expert: therapist, source: BOOKING_SOURCE.FEED, index: 0 }),
    );
  }

  function handleDesignationTap() {
    const { therapist_type: _, ...withoutType } = card;
    trackBrowsing(EVENT_NAMES.TAP_THERAPIST_TYPE, 'TAP', SCREEN, withoutType);
    trackBrowsing(EVENT_NAMES.VIEWED_THERAPIST_TYPE_DETAILS_BS, 'SCREEN_VIEW', SCREEN, card);
    designationSheet.present();
  }

  function handleGoBack() {
    trackBrowsing(EVENT_NAMES.TAP_BACK_TO_HOME_CTA, 'TAP', SCREEN);
    goBack();
  }

  return { lowBalance, username, designationSheet, handleStartSession, handleDesignationTap, handleGoBack };
}
