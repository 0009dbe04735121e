import { serverNow } from '@/core/serverClock';
import type { TherapistAppointment } from '../appointmentRequests';
import { therapistDetailsOf } from '../../calls/therapistDetails';
import { designationOf } from '../therapistRecords';

function minutesLeftOf({ duration, created_on }: TherapistAppointment) {
  const elapsed = Math.floor((serverNow() - Date.parse(created_on ?? '')) / 60_000);
  return duration == null || Number.isNaN(elapsed) ? undefined : String(Math.max(duration - elapsed, 0));
}

/** What the events of the session card say, as of now. Without its therapist, a session logs nothing. */
export function trackingParamsOf(appointment: TherapistAppointment) {
  const therapist = appointment.therapist_profile;
  if (!therapist) return undefined;
  const duration_left = minutesLeftOf(appointment);
  return {
    booking_id: appointment.id,
    host_id: therapist.id,
    host_user_name: therapist.name ?? '',
    host_availability_status: therapist.is_active === true ? 'available' : 'unavailable',
    therapist_type: designationOf(therapist).name ?? '',
    therapist_details: therapistDetailsOf(therapist),
    ...(duration_left !== undefined && { duration_left }),
  };
}
