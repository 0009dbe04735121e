import { namedItemsOf, type Interest } from '@/core/models/user';
import { serverNow } from '@/core/serverClock';
import { listOf, numberOf, textOf } from '@/core/utils/values';

/** A therapist as the server sends them: in the feed, in an appointment and in a past session. */
export interface TherapistProfile {
  /** Appointments are booked by it. */
  id: number;
  /** The therapist's id as a host: availability messages carry this one. */
  expert_profile_id?: number;
  name?: string | null;
  profile_pic?: string | null;
  /** Some appointments carry only its name. */
  designation?: Designation | string | null;
  /** In years. */
  experience?: number | null;
  education?: string | null;
  description?: string | null;
  preferred_languages?: { id: number; name: string }[] | null;
  interests?: Interest[] | null;
  specializations?: { title?: string | null }[] | null;
  certification_info?: { logo?: string | null; title?: string | null; subtitle?: string | null } | null;
  slot_duration_mins?: number | null;
  sessions?: { video?: VideoOffer | null } | null;
  is_busy?: boolean;
  busy_till?: string | null;
  is_active?: boolean;
}

interface Designation {
  name?: string | null;
  image_url?: string | null;
  lottie_url?: string | null;
  description?: string | null;
}

interface VideoOffer {
  is_available?: boolean;
  coins_per_session?: number | null;
  diamonds_per_session?: number | null;
  /** In rupees. */
  customer_price_per_session?: number | null;
}

type AvailabilityStatus = 'available' | 'busy' | 'unavailable';

/** A therapist as the feed's card and the therapist's page show them. */
export type TherapistCardItem = ReturnType<typeof transformTherapistCardItem>;

const DEFAULT_MINUTES = 30;

export function getAvailabilityStatus({ is_busy, sessions }: TherapistProfile): AvailabilityStatus {
  if (is_busy === true) return 'busy';
  return sessions?.video?.is_available === true ? 'available' : 'unavailable';
}

/** As of now: it doesn't count down until the next answer. */
function computeBusyWaitLabel({ busy_till }: TherapistProfile) {
  const minutes = Math.ceil((Date.parse(busy_till ?? '') - serverNow()) / 60_000);
  return minutes > 0 ? `Busy, wait ${minutes} mins` : undefined;
}

const designationOf = ({ designation }: TherapistProfile): Designation =>
  typeof designation === 'string' ? { name: designation } : (designation ?? {});

const specializationsOf = ({ specializations }: TherapistProfile) =>
  listOf(specializations).flatMap(({ title }) => textOf(title) ?? []);

/** What one session costs, in both currencies. */
export const sessionPriceOf = ({ sessions }: TherapistProfile) => ({
  coinsRequired: numberOf(sessions?.video?.coins_per_session) ?? 0,
  diamondsRequired: numberOf(sessions?.video?.diamonds_per_session) ?? 0,
});

export function transformTherapistCardItem(profile: TherapistProfile) {
  const designation = designationOf(profile);
  const certification = profile.certification_info;
  const years = numberOf(profile.experience);
  const preferred_languages = namedItemsOf(profile.preferred_languages);
  const languages = preferred_languages.map(({ name }) => name);
  const slotDuration = numberOf(profile.slot_duration_mins) ?? DEFAULT_MINUTES;
  const price = sessionPriceOf(profile);

  return {
    id: String(profile.id),
    profilePicUrl: textOf(profile.profile_pic) ?? '',
    name: textOf(profile.name) ?? '',
    roleLabel: textOf(designation.name) ?? '',
    designationImageUrl: textOf(designation.image_url) ?? '',
    designationLottieUrl: textOf(designation.lottie_url) ?? '',
    designationDescription: textOf(designation.description) ?? '',
    experienceLabel: years === undefined ? '' : `${Math.floor(years)}+ Years Experience`,
    languagesLabel: languages.join(', '),
    languages,
    preferred_languages,
    interests: listOf(profile.interests),
    specializations: specializationsOf(profile),
    sessionDurationLabel: `${slotDuration} mins`,
    slotDuration,
    ...price,
    coinsLabel: String(price.coinsRequired),
    diamondsLabel: String(price.diamondsRequired),
    /** In rupees. */
    pricePerSession: numberOf(profile.sessions?.video?.customer_price_per_session),
    availabilityStatus: getAvailabilityStatus(profile),
    busyWaitLabel: computeBusyWaitLabel(profile),
    qualification: textOf(profile.education) ?? '',
    aboutText: textOf(profile.description) ?? '',
    certificationLogo: textOf(certification?.logo) ?? undefined,
    certificationTitle: textOf(certification?.title) ?? undefined,
    certificationSubtitle: textOf(certification?.subtitle) ?? undefined,
  };
}

/** A past session brings the server's record instead. */
export const isTherapistCard = (
  therapist: TherapistCardItem | TherapistProfile,
): therapist is TherapistCardItem => 'availabilityStatus' in therapist;
