import { useEffect, useEffectEvent } from 'react';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import { useModal } from '@/libs/ui-kit/sheet/useModal';
import {
  trackBackToHomeCta,
  trackInitiateSession,
  trackProfileScreenViewed,
  trackTherapistTypeTap,
  trackTypeDetailsBsViewed,
} from '../events';
import { useStartSession } from '../start/useStartSession';
import type { TherapistCardItem } from '../therapistRecords';
import { useUsernameGate } from '../username/useUsernameGate';

const SCREEN = AnalyticsConstants.THERAPIST_PROFILE_SCREEN;

export function useTherapistDetail(therapist: TherapistCardItem, goBack: () => void) {
  const { onTap, bookSession, lowBalance } = useStartSession(SCREEN);
  const username = useUsernameGate(SCREEN);
  const designationSheet = useModal();

  const trackViewed = useEffectEvent(() => trackProfileScreenViewed(therapist));
  useEffect(() => trackViewed(), []);

  const handleStartSession = () =>
    onTap(() => {
      trackInitiateSession(SCREEN, therapist);
      return username.withUsername(therapist, () =>
        bookSession({ expert: therapist, source: BOOKING_SOURCE.FEED, index: 0 }),
      );
    });

  function handleDesignationTap() {
    trackTherapistTypeTap(therapist);
    trackTypeDetailsBsViewed(therapist);
    designationSheet.present();
  }

  function handleGoBack() {
    trackBackToHomeCta();
    goBack();
  }

  return { lowBalance, username, designationSheet, handleStartSession, handleDesignationTap, handleGoBack };
}
