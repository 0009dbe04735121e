// The hosted video service can't be reached, so nothing here talks to one. The kit's own objects are put into the
// states that a call goes through, and whatever stands on them is real: the binding, the kit's views and ours.
import type { CallType, VideoClient } from '@/platform/kits/videoService/contract';
import type { BoundCall } from '@/platform/kits/videoService/stream/bindCall';
import { expect, type Phone } from './test';

interface Person {
  id: string;
  name: string;
}

interface Ring {
  id: string;
  type: CallType;
  from: Person;
  to: Person;
  custom: Record<string, unknown>;
  ringMs?: number;
}

const [AUDIO_TRACK, VIDEO_TRACK] = [1, 2];

const SPEAKER = { id: 'speaker', name: 'Speaker', type: 'Speaker' };
export const HEADSET = { id: 'headset', name: 'Buds', type: 'Bluetooth Device' };

/** The signed-in person's client, on a phone that has a camera and two audio routes. */
export async function videoClientOf(phone: Phone): Promise<VideoClient> {
  let streams = 0;
  phone.answer('WebRTCModule.getUserMedia', (_constraints, success) => {
    const track = {
      kind: 'video',
      enabled: true,
      readyState: 'live',
      settings: { width: 1280, height: 720 },
    };
    success(`stream-${++streams}`, [{ ...track, id: `track-${streams}` }]);
  });
  phone.answer('WebRTCModule.enumerateDevices', (answer) => answer([]));
  phone.answer('WebRTCModule.checkPermission', async () => 'granted');
  phone.answer('WebRTCModule.requestPermission', async () => true);
  phone.answer('StreamVideoReactNative.checkPermission', async () => true);
  phone.answer('StreamVideoReactNative.isCallAliveConfigured', async () => true);
  phone.answer('StreamInCallManager.getAudioDeviceStatus', async () => ({
    devices: [SPEAKER, HEADSET],
    selectedDeviceId: SPEAKER.id,
  }));
  await expect.poll(() => phone.provided('findRingingCall') !== undefined).toBe(true);
  return phone.provided('findRingingCall');
}

/** As much of the kit's record of a call as it needs. */
const recordOf = ({ type, from, custom, ringMs = 600_000 }: Ring) => ({
  created_by: from,
  custom,
  egress: {},
  settings: {
    ring: { incoming_call_timeout_ms: ringMs, auto_cancel_timeout_ms: ringMs },
    audio: {},
    screensharing: {},
    video: {
      enabled: type === 'default',
      camera_default_on: true,
      camera_facing: 'front',
      target_resolution: { width: 1280, height: 720 },
    },
  },
});

async function startRinging(kitCall: any, ring: Ring) {
  const members = [ring.from, ring.to].map((user) => ({ user_id: user.id, user: { ...user, custom: {} } }));
  kitCall.state.setOwnCapabilities(['send-audio', 'send-video']);
  await kitCall.updateFromRingingEvent({ members, call: recordOf(ring) });
}

/** From now on, what this phone asks of its own calls comes true without a service. */
export function letCallsRing(client: VideoClient, people: Pick<Ring, 'from' | 'to'>) {
  const create = client.call.bind(client);
  client.call = (type, id) => {
    const call = create(type, id) as BoundCall;
    const kitCall: any = call.kit.call;
    const ringWith = (custom: Ring['custom']) => ({ id, type, custom, ...people });
    call.ring = ({ custom }) => startRinging(kitCall, ringWith(custom));
    call.updateCustom = async (custom) => kitCall.state.updateFromCallResponse(recordOf(ringWith(custom)));
    call.endCall = async () => kitCall.state.setEndedAt(new Date());
    return call;
  };
}

/** Somebody's call rings here. As after a push, the kit's call rings from birth, before it knows its settings. */
export async function receiveRing(client: VideoClient, ring: Ring): Promise<BoundCall> {
  const model: any = (client.call(ring.type, ring.id) as BoundCall).kit.call;
  const { type, id, streamClient, clientEventReporter, clientStore } = model;
  const parts = { type, id, streamClient, clientEventReporter, clientStore };
  await startRinging(new model.constructor({ ...parts, ringing: true }), ring);
  return client.call(ring.type, ring.id) as BoundCall;
}

/** Both are in, and on a video call they show their cameras. */
export async function beJoined({ kit, type, state, currentUserId }: BoundCall) {
  const call: any = kit.call;
  call.state.setCallingState('joining');
  await call.ensureMediaFactory();
  if (type === 'default') await call.camera.reconcileOptimisticStatus();
  const videoStream = call.camera.state.mediaStream;
  call.state.setParticipants(
    state.getState().members.map(({ userId, name }) => ({
      userId,
      sessionId: `session-${userId}`,
      name,
      image: '',
      roles: [],
      isLocalParticipant: userId === currentUserId,
      publishedTracks: videoStream ? [AUDIO_TRACK, VIDEO_TRACK] : [AUDIO_TRACK],
      videoStream,
    })),
  );
  call.state.setCallingState('joined');
}
