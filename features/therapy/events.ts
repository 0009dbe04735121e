import { AppEvents, type EventCategoryKey } from '@/analytics/AppEvents';
import type { EventPropertyMap } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { EVENT_NAMES, type EventName } from '@/constants/eventNames';
import type { RechargePackage } from '@/core/models/wallet';
import { serverNow } from '@/core/serverClock';
import { aboutTherapist } from '../calls/therapistDetails';
import type { TherapistAppointment } from './appointmentRequests';
import type { TherapistCardItem } from './therapistRecords';

const HOME = A.THERAPIST_HOME_SCREEN;
const PROFILE = A.THERAPIST_PROFILE_SCREEN;

const flow =
  (label: string) =>
  (name: EventName, category: EventCategoryKey, screen_name: string, more?: EventPropertyMap) =>
    AppEvents.track(name, { label, screen_name, ...more }, category);

/** Looking at therapists. */
const trackBrowsing = flow(A.THERAPIST_CUSTOMER_FLOW);

/** The way into a session, and back into it. */
export const trackCallFlow = flow(A.THERAPIST_CUSTOMER_CALL_FLOW);

const getCardParams = (item: TherapistCardItem) => ({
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

// The feed

export const trackCardImpression = (item: TherapistCardItem) =>
  trackBrowsing(EVENT_NAMES.THERAPIST_CARD_IMPRESSION, 'IMPRESSION', HOME, getCardParams(item));

export const trackCardTap = (item: TherapistCardItem) =>
  trackBrowsing(EVENT_NAMES.TAP_THERAPIST_CARD_IMPRESSION, 'TAP', HOME, getCardParams(item));

export const trackFindMyTherapistCta = () =>
  trackCallFlow(EVENT_NAMES.TAP_FIND_MY_THERAPIST_CTA, 'TAP', HOME);

// The feed's card of a running session

function minutesLeftOf({ duration, created_on }: TherapistAppointment) {
  const elapsed = Math.floor((serverNow() - Date.parse(created_on ?? '')) / 60_000);
  return duration == null || Number.isNaN(elapsed) ? undefined : String(Math.max(duration - elapsed, 0));
}

/** A running session, as of now. Without its therapist, it logs nothing. */
export function trackingParamsOf(session: TherapistAppointment) {
  const therapist = session.therapist_profile;
  if (!therapist) return undefined;
  const duration_left = minutesLeftOf(session);
  return {
    booking_id: session.id,
    ...aboutTherapist(therapist),
    host_availability_status: therapist.is_active === true ? 'available' : 'unavailable',
    ...(duration_left !== undefined && { duration_left }),
  };
}

const sessionTracker = (name: EventName, category: EventCategoryKey) => (session: TherapistAppointment) => {
  const params = trackingParamsOf(session);
  if (params) trackCallFlow(name, category, HOME, { source: A.SOURCE_DIRECT, ...params });
};

export const trackOngoingSessionCardViewed = sessionTracker(
  EVENT_NAMES.VIEWED_ONGOING_SESSION_CARD,
  'SCREEN_VIEW',
);

export const trackRejoinCallCta = sessionTracker(EVENT_NAMES.TAP_REJOIN_CALL_CTA, 'TAP');

// A therapist's page

export const trackProfileScreenViewed = (item: TherapistCardItem) =>
  trackBrowsing(EVENT_NAMES.VIEWED_THERAPIST_PROFILE_SCREEN, 'SCREEN_VIEW', PROFILE, getCardParams(item));

export function trackTherapistTypeTap(item: TherapistCardItem) {
  const { therapist_type: _, ...withoutType } = getCardParams(item);
  trackBrowsing(EVENT_NAMES.TAP_THERAPIST_TYPE, 'TAP', PROFILE, withoutType);
}

export const trackTypeDetailsBsViewed = (item: TherapistCardItem) =>
  trackBrowsing(EVENT_NAMES.VIEWED_THERAPIST_TYPE_DETAILS_BS, 'SCREEN_VIEW', PROFILE, getCardParams(item));

export const trackBackToHomeCta = () => trackBrowsing(EVENT_NAMES.TAP_BACK_TO_HOME_CTA, 'TAP', PROFILE);

// Several screens

export const trackInitiateSession = (screen: string, item: TherapistCardItem) =>
  trackCallFlow(EVENT_NAMES.TAP_INITIATE_SESSION, 'TAP', screen, {
    source: A.SOURCE_DIRECT,
    ...getCardParams(item),
  });

/** Without a therapist, it is the way to a match. */
export const trackEnterNameBsViewed = (screen: string, item: TherapistCardItem | null) =>
  trackCallFlow(EVENT_NAMES.VIEWED_ENTER_NAME_BS, 'SCREEN_VIEW', screen, {
    source: item ? A.SOURCE_DIRECT : 'random',
    ...(item && getCardParams(item)),
  });

export const trackLowBalanceSheetViewed = (screen: string, default_package_id: RechargePackage['id']) =>
  trackCallFlow(EVENT_NAMES.VIEWED_DISCOUNT_OFFER_BOTTOM_SHEET, 'SCREEN_VIEW', screen, {
    default_package_id,
  });

export const trackAddCoinsCta = (screen: string, default_package_id: RechargePackage['id']) =>
  trackCallFlow(EVENT_NAMES.TAP_ADD_COINS_CTA, 'TAP', screen, {
    source: A.LOW_BALANCE_BOTTOM_SHEET,
    default_package_id,
  });
