import type { BOOKING_ENDED_BY, BOOKING_STATUS, BOOKING_TYPE, CodeOf } from '@/constants/enums';
import type { FeedCard } from '@/core/models/host';
import type { Call } from '@/platform/kits/videoService/contract';

export type BookingId = number | string;
export type BookingType = CodeOf<typeof BOOKING_TYPE>;
export type BookingStatus = CodeOf<typeof BOOKING_STATUS>;
export type EndedBy = CodeOf<typeof BOOKING_ENDED_BY>;
export type SendBackParams = Record<string, unknown>;

/** The server's record of one call. A therapy appointment is mapped onto the same shape. */
export interface Booking {
  id: BookingId;
  expert?: FeedCard | null;
  /** Only `false` means that nobody was booked. */
  is_expert_found?: boolean;
  /** Handed back with the next request of the same search. */
  send_back_params?: SendBackParams | null;
  session_id?: number | string;
  status?: BookingStatus;
  type?: BookingType;
  source_booking?: BookingId | null;
  country?: string;
  /** The prepaid time, in seconds. */
  call_timer?: number;
  auto_cancel_timeout_ms?: number;
  incoming_call_timeout_ms?: number;
  settings?: BookingSettings | null;
  price_configuration?: { audio_price_per_minute?: number; video_price_per_minute?: number } | null;
  /** In the answer to an update. It never goes into the call. */
  balance?: number | null;
  /** Appointments only, like the three below. */
  external_call_id?: string;
  therapist_profile?: Record<string, unknown> | null;
  /** In minutes. */
  duration?: number;
  created_on?: string;
}

export interface BookingSettings {
  participant_rejoin_waiting_timeout_ms?: number;
  participant_offline_waiting_timeout_ms?: number;
  inactivity_timeout_seconds?: number | null;
  audio_to_video?: {
    enable?: boolean;
    minimum_balance_required?: number;
    responder_request_timeout_ms?: number;
    initiator_request_timeout_ms?: number;
  } | null;
  recharge_in_call?: boolean;
  expert?: ControlSwitches | null;
  therapist?: ControlSwitches | null;
  face_detection?: Partial<Record<'expert' | 'customer', FaceDetectionSettings | null>> | null;
  reconnection_config?: Partial<Record<'host' | 'customer', ReconnectionLimit | null>> | null;
}

interface ControlSwitches {
  disable_mute_option?: boolean | null;
  disable_video_off_option?: boolean | null;
  disable_end_call_option?: boolean | null;
  call_timer?: { should_hide?: boolean | null; visibility_threshold_secs?: number | null } | null;
}

interface ReconnectionLimit {
  is_enabled?: boolean;
  single_participant_reconnection_count_threshold?: number | null;
}

export interface FaceDetectionSettings {
  enable_face_detection?: boolean | null;
  show_in_ui?: boolean | null;
  face_scan_timer_interval_ms?: number | null;
  threshold_face_detection_area?: number | null;
  threshold_face_detection_area_width?: number | null;
  threshold_face_detection_area_height?: number | null;
  threshold_consecutive_face_detected?: number | null;
  threshold_consecutive_face_not_detected?: number | null;
  intersection_width_ratio?: number | null;
  min_face_size?: number | null;
  custom_event_propagation_timeout_ms?: number | null;
  /** The server's spelling. */
  custom_event_propogation_max_retries?: number | null;
  no_face_detected_title?: string | null;
  no_face_detected_message?: string | null;
  oval_width?: number | null;
  oval_height?: number | null;
}

/** What the caller's app writes into the call, and both apps read. */
export type CallCustomData = {
  timer?: number;
  participant_rejoin_waiting_timeout_ms?: number;
  participant_offline_waiting_timeout_ms?: number;
  bookingDetails?: Booking | null;
  /** What our server has told in the last minute (callRecord.ts). */
  news?: unknown;
  isTherapistCall?: boolean;
};

/** The booking that the call carries at this moment. */
export const bookingOf = (call: Call) => (call.state.getState().custom as CallCustomData).bookingDetails;
