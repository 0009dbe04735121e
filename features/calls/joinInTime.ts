import { logError } from '@/core/errors';
import { withinTime } from '@/core/utils/withinTime';
import type { Call } from '@/platform/kits/videoService/contract';
import { BOOKING_WAIT_MS } from './endCall';

/** Fails for whoever hasn't got into the call after the time that the other side waits. The join still goes on then. */
export async function joinInTime(call: Call): Promise<void> {
  try {
    await withinTime(BOOKING_WAIT_MS, () => call.join());
  } catch (error) {
    const { callingState } = call.state.getState();
    if (callingState !== 'joined' && callingState !== 'reconnecting') throw error;
    // A phone's join also waits for microphone and camera, and may ask for them. The call itself runs by then.
    logError('Error joining:', error);
  }
}
