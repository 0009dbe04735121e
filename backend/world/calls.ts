export type Medium = 'audio' | 'video';

/** One attempt to call a host. Times are ISO texts. */
export interface BookingRecord {
  id: number;
  /** Profile ids. */
  customerId: number;
  hostId: number;
  /** `BOOKING_TYPE`: 3 once an audio call has been switched to video. */
  type: 1 | 2 | 3;
  source: number;
  source_booking: number | null;
  /** `BOOKING_STATUS`. A host has missed those that end as 3, not picked. */
  status: number;
  ended_by: number | null;
  booked_at: string;
  /** How long each medium has been talked, and paid for. */
  seconds: Record<Medium, number>;
  /** What the customer has paid so far, gifts included. */
  coins: number;
  gifts: number;
  /** What the host has earned, in rupees. */
  earnings: number;
}

export type Calls = ReturnType<typeof createCalls>;

interface SwitchRequest {
  id: number;
  bookingId: number;
  /** `SwitchBookingRequestStatus`. */
  status: number;
}

const controlSwitches = () => ({
  disable_mute_option: false,
  disable_video_off_option: false,
  disable_end_call_option: false,
  call_timer: { should_hide: false, visibility_threshold_secs: 0 },
});

const faceDetection = (no_face_detected_message: string) => ({
  enable_face_detection: false,
  show_in_ui: true,
  face_scan_timer_interval_ms: 3000,
  threshold_consecutive_face_detected: 1,
  threshold_consecutive_face_not_detected: 3,
  custom_event_propagation_timeout_ms: 3000,
  custom_event_propogation_max_retries: 20,
  no_face_detected_title: 'Show your face to continue',
  no_face_detected_message,
});

const reconnectionLimit = () => ({ is_enabled: false, single_participant_reconnection_count_threshold: 2 });

/** The terms of the next bookings, and what is kept about running ones. */
export const createCalls = () => ({
  /** Seconds, in place of what the balance pays for. */
  call_timer: null as number | null,
  auto_cancel_timeout_ms: 30_000,
  incoming_call_timeout_ms: 30_000,
  /** The hosts whom a random search tries, in this order. Null: all, and first those with a page open. */
  searchOrder: null as number[] | null,
  settings: {
    participant_rejoin_waiting_timeout_ms: 30_000,
    participant_offline_waiting_timeout_ms: 30_000,
    recharge_in_call: true,
    audio_to_video: {
      enable: true,
      minimum_balance_required: 60,
      initiator_request_timeout_ms: 30_000,
      responder_request_timeout_ms: 40_000,
    },
    expert: controlSwitches(),
    therapist: controlSwitches(),
    face_detection: { expert: faceDetection('while your face is hidden'), customer: faceDetection('') },
    reconnection_config: { host: reconnectionLimit(), customer: reconnectionLimit() },
  },
  switchRequests: [] as SwitchRequest[],
  /** By booking id: up to when a running call has been paid for. */
  paidUntil: new Map<number, number>(),
});
