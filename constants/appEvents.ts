/** Signals between screens that don't know each other; see core/AppEventEmitter.ts. */
export const EventEmitterEvents = {
  REFRESH_OFFERS: 'refresh_offers',
  CALL_SCREEN_UNMOUNTED: 'call_screen_unmounted',
  LANGUAGE_UPDATED: 'language_updated',
  PAYMENT_SUCCESS: 'payment_success',
  /** Tells the `stream_id` of whoever has just been blocked, and null after an unblock or a report. */
  BLOCK_CHANGED: 'block_changed',
  CALL_CANCELLED: 'call_cancelled',
  /** The home shall show the therapists' feed. */
  SHOW_THERAPISTS: 'show_therapists',
  JUSPAY_TERMINATED: 'juspay_terminated',
  /** A good moment to load again what has failed or is outdated; see core/outdated.ts. */
  RELOAD_OUTDATED: 'reload_outdated',
  LOGIN_RENEWED: 'login_renewed',
  /** The server has refused to renew the login. */
  LOGIN_ENDED: 'login_ended',
} as const;

export const SystemEvents = { HARDWARE_BACK_PRESS: 'hardwareBackPress' } as const;
