import type { Call as KitCall } from '@stream-io/video-react-native-sdk';

/**
 * Ends a ring at the called phone once its time is over. The kit starts no timer for a call that rang before its
 * settings were known (one found by a push), and rings on while it can't tell the service. A ring whose caller has gone
 * would then cover the app for good, and keep the next one waiting.
 */
export function timeRing(call: KitCall): void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isRinging = false;
  let ringMs = 0;

  const giveUp = () =>
    call
      .leave({ reject: true, reason: 'timeout' })
      .catch(() => (isRinging ? call.leave({ reject: false }) : undefined))
      .catch(() => {});

  function review() {
    if (isRinging && ringMs > 0 && !call.isCreatedByMe) {
      timer ??= setTimeout(() => void giveUp(), ringMs);
    } else {
      clearTimeout(timer);
      timer = undefined;
    }
  }

  call.state.settings$.subscribe((settings) => {
    ringMs = settings?.ring.incoming_call_timeout_ms ?? 0;
    review();
  });
  call.state.callingState$.subscribe((state) => {
    isRinging = `${state}` === 'ringing';
    review();
  });
}
