import { apiClient } from '@/core/http/apiClient';
import type { Booking } from '../calls/booking';
import { PLACING, type BookingService } from '../calls/bookingRequests';
import type { TherapistProfile } from './therapistRecords';

/** One paid session of fixed length. Most of its fields are those of a host's booking. */
export interface TherapistAppointment extends Omit<
  Booking,
  'expert' | 'is_expert_found' | 'therapist_profile'
> {
  /** Only `false` means that nobody was booked. */
  is_therapist_found?: boolean;
  therapist_profile?: TherapistProfile | null;
  customer_profile?: { name?: string | null; profile_pic?: string | null } | null;
}

/** The appointment as the call screens run it: the therapist stands in for the host. */
export const toBooking = (appointment: TherapistAppointment) =>
  ({
    ...appointment,
    expert: appointment.therapist_profile,
    is_expert_found: appointment.is_therapist_found,
  }) as Booking;

/** What a search tells the server, so that it can choose. */
interface Wishes {
  preferred_languages?: number[];
  questionnaire_response_id?: number;
}

/** Books the calls of therapy. Unlike a host's booking, no answer here changes the wallet. */
export const appointmentService = (wishes: Wishes = {}): BookingService => ({
  async createBooking(request) {
    const body = {
      source: request.bookingSource,
      therapist_profile_id: request.expertId == null ? null : Number(request.expertId),
      exclude_therapists: request.exclude_experts ?? [],
      source_appointment: request.source_booking ?? null,
      metadata: request.metadata ?? {},
      send_back_params: request.send_back_params ?? {},
      preferred_languages: wishes.preferred_languages ?? [],
      questionnaire_response_id: wishes.questionnaire_response_id || null,
    };
    return toBooking((await apiClient.post<TherapistAppointment>('/appointments/', body, PLACING)).data);
  },

  async patchBooking({ id, external_call_id = '' }, update, signal) {
    // The acceptance too: a session that the server doesn't know of can't be rejoined.
    const { status, data } = await apiClient.patch<Partial<Booking> | null>(
      `/appointments/${id}/`,
      { external_call_id, ...update },
      { signal, untilAnswered: true },
    );
    return status === 200 && typeof data === 'object' ? data : null;
  },
});
