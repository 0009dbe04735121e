import type { Call, CallState } from '@/platform/kits/videoService/contract';
import { BOOKING_WAIT_MS } from '../endCall';

/**
 * Tells of an accepted call that this phone will never get into: the ring ran out here just as the host answered, or
 * while the join kept failing; or the join takes too long. Nothing else would, as the connection is only watched from the
 * first join on.
 */
export function whenLeftUnjoined(call: Call, tell: () => void): void {
  function check({ callingState, hasEnded }: CallState) {
    if (callingState !== 'joined' && callingState !== 'left') return;
    stop();
    clearTimeout(limit);
    // An end has its own event, which names who ended it.
    if (callingState === 'left' && !hasEnded) tell();
  }
  function giveUp() {
    stop();
    tell();
  }
  const limit = setTimeout(giveUp, BOOKING_WAIT_MS);
  const stop = call.state.subscribe(check);
  check(call.state.getState());
}
