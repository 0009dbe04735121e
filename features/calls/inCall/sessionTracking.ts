import type { EventPropertyMap } from '@/analytics/properties';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { listOf, numberOf } from '@/core/utils/values';
import type { Booking } from '../booking';
import { therapistDetailsOf, type Credentials } from '../therapistDetails';

type Named = string | { name?: string };

/** What is read here of a therapist, whose record comes in several shapes. */
interface Therapist extends Credentials {
  id?: number | string;
  name?: string | null;
  preferred_languages?: Named[] | null;
  languages?: Named[] | null;
  designation?: Named | null;
  coins_per_minute?: number;
  price_per_minute?: number;
  sessions?: { video?: { coins_per_session?: number; customer_price_per_session?: number } | null } | null;
}

const nameOf = (item: Named | null | undefined) => (typeof item === 'string' ? item : (item?.name ?? ''));

/** "Hindi, English" of a list of texts or of named records. */
export const namesOf = (list: unknown) => listOf<Named>(list).map(nameOf).join(', ');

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
    host_id: therapist.id,
    host_user_name: therapist.name ?? '',
    host_locale: namesOf(therapist.preferred_languages ?? therapist.languages),
    host_availability_status: 'available',
    therapist_type: nameOf(therapist.designation),
    price: `<coins:${coins} amount:${amount} duration_min:${minutes}>`,
    therapist_details: therapistDetailsOf(therapist),
    duration_left: String(timeLeft),
    screen_name: A.CALL_SCREEN,
    source: 'direct',
  };
}
