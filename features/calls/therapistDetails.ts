import { listOf, textOf } from '@/core/utils/values';

export interface Credentials {
  experience?: number | string | null;
  education?: string | null;
  specializations?: (string | { title?: string | null })[] | null;
  certification_info?: { title?: string | null } | null;
}

/** The event property `therapist_details` of the server's own record. Unlike a card's, its experience is the bare number. */
export const therapistDetailsOf = (therapist: Credentials) =>
  JSON.stringify({
    licence: therapist.certification_info?.title ?? '',
    experience: textOf(therapist.experience) ?? '',
    specializations: listOf(therapist.specializations).flatMap(
      (item) => textOf(typeof item === 'string' ? item : item.title) ?? [],
    ),
    qualification: therapist.education ?? '',
  });
