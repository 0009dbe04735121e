import type { EventPropertyMap } from '@/analytics/properties';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { numberOf } from '@/core/utils/values';
import type { Booking } from '../booking';
import { aboutTherapist, namesOf, type TherapistLike } from '../therapistDetails';

interface Therapist extends TherapistLike {
  preferred_languages?: unknown;
  languages?: unknown;
  coins_per_minute?: number;
  price_per_minute?: number;
  sessions?: { video?: { coins_per_session?: number; customer_price_per_session?: number } | null } | null;
}

/** What is logged with the end of a running session; nothing for a booking without its therapist. */
export function sessionTrackingOf(
  booking: Booking | null,
  { timer, timeLeft }: { timer: number; timeLeft: number },
): EventPropertyMap | undefined {
  const therapist = (booking?.expert ?? booking?.therapist_profile) as Therapist | null | undefined;
  if (!therapist) return undefined;

  const minutes = numberOf(booking?.duration) ?? Math.ceil(timer / 60);
  const video = therapist.sessions?.video;
  const coins = video?.coins_per_session ?? (therapist.coins_per_minute ?? 0) * minutes;
  const amount = video?.customer_price_per_session ?? (therapist.price_per_minute ?? 0) * minutes;

  return {
    ...aboutTherapist(therapist),
    host_locale: namesOf(therapist.preferred_languages ?? therapist.languages),
    host_availability_status: 'available',
    price: `<coins:${coins} amount:${amount} duration_min:${minutes}>`,
    duration_left: String(timeLeft),
    screen_name: A.CALL_SCREEN,
    source: 'direct',
  };
}
