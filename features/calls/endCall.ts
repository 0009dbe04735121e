import { attempt, logError, recordError } from '@/core/errors';
import { withinTime } from '@/core/utils/withinTime';
import type { Call } from '@/platform/kits/videoService/contract';

/** For a booking's request, the creation of its call, and a join. */
export const BOOKING_WAIT_MS = 20_000;

/** Without a network the video service may never answer, and somebody is waiting to get away. */
export const PARTING_WAIT_MS = 5000;

export const hasLeft = (call: Call) => call.state.getState().callingState === 'left';

/** Ends the call for all its members. Never fails: it answers whether the service has heard of it. */
export async function endCall(call: Call): Promise<boolean> {
  if (hasLeft(call)) return true;
  try {
    await withinTime(PARTING_WAIT_MS, () => call.endCall());
    return true;
  } catch (error) {
    logError('Error ending the call:', error);
    recordError(error);
    return false;
  }
}

/** The call goes on for the others. Never fails. */
export async function leaveCall(call: Call): Promise<void> {
  if (hasLeft(call)) return;
  await attempt('Error leaving the call:', () => withinTime(PARTING_WAIT_MS, () => call.leave()));
}

/** Ends a ring that the caller has given up. Never fails, and answers as `endCall` does. */
export async function dropCall(call: Call): Promise<boolean> {
  const isOver = await endCall(call);
  if (hasLeft(call)) return isOver;
  // The service has not heard of it, so the host can still answer; the kit would then join, microphone on and unseen.
  const stopWatching = call.state.subscribe(({ callingState }) => {
    if (callingState !== 'joined' && callingState !== 'left') return;
    stopWatching();
    void endCall(call).then(() => leaveCall(call));
  });
  void leaveCall(call);
  return isOver;
}
