import { attempt } from '@/core/errors';
import { withinTime } from '@/core/utils/withinTime';
import type { Call, VideoClient } from '@/platform/kits/videoService/contract';
import { leaveCall, PARTING_WAIT_MS } from './endCall';
import { joinInTime } from './joinInTime';
import { reportCallFailure } from './setupCall';

/** Joins a running therapy session again. Null if that fails; a call that has ended meanwhile says so itself. */
export async function rejoinCall(client: VideoClient | null, callId: string | null): Promise<Call | null> {
  if (!client || !callId) return null;
  const call = client.call('default', callId);
  try {
    await joinInTime(call);
    return call;
  } catch (error) {
    await attempt('Error looking at the call:', () => withinTime(PARTING_WAIT_MS, () => call.look()));
    if (call.state.getState().hasEnded) return call;
    reportCallFailure(error, { booking_id: callId });
    void leaveCall(call); // a join that completes after all would open the microphone unseen
    return null;
  }
}
