import { AppEvents, type EventCategoryKey } from '@/analytics/AppEvents';
import type { EventPropertyMap } from '@/analytics/properties';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { EventName } from '@/constants/eventNames';
import type { TherapistCardItem } from './therapistRecords';

const flow =
  (label: string) =>
  (name: EventName, category: EventCategoryKey, screen_name: string, more?: EventPropertyMap) =>
    AppEvents.track(name, { label, screen_name, ...more }, category);

/** Looking at therapists. */
export const trackBrowsing = flow(A.THERAPIST_CUSTOMER_FLOW);

/** The way into a session, and back into it. */
export const trackCallFlow = flow(A.THERAPIST_CUSTOMER_CALL_FLOW);

/** What the events of the feed and of a therapist's page say of a card. */
export const getCardParams = (item: TherapistCardItem) => ({
  host_id: item.id,
  host_user_name: item.name,
  host_locale: item.languagesLabel,
  host_availability_status: item.availabilityStatus,
  therapist_type: item.roleLabel,
  price: `<coins:${item.coinsRequired} amount:${item.pricePerSession ?? 0} duration_min:${item.slotDuration}>`,
  therapist_details: JSON.stringify({
    licence: item.certificationTitle ?? '',
    experience: item.experienceLabel,
    specializations: item.specializations,
    qualification: item.qualification,
  }),
});
