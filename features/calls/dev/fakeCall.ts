import { createStore } from 'zustand';
import type { Call, CallEvents, CallState, Participant } from '@/platform/kits/videoService/contract';

export const OWN_ID = '2';
export const OTHER: Participant = { userId: '4', name: 'Priya', image: '', hasVideo: false };

/** A joined audio call of two, for unit tests. Its operations are spies that change nothing, except `leave`. */
export function fakeCall(start: Partial<CallState> = {}) {
  const state = createStore<CallState>(() => ({
    callingState: 'joined',
    custom: {},
    isVideoEnabled: false,
    members: [OWN_ID, OTHER.userId].map((userId) => ({
      userId,
      name: `Member ${userId}`,
      image: '',
      custom: {},
    })),
    remoteParticipants: [OTHER],
    hasEnded: false,
    isCreatedByMe: true,
    isRingingCall: true,
    capabilities: ['send-audio', 'send-video'],
    isCameraOn: false,
    cameraStreamId: null,
    isMicrophoneOn: true,
    isSpeakingWhileMuted: false,
    ...start,
  }));
  const listeners = new Set<{ name: string; listener: (event: never) => void }>();
  const operation = () => jest.fn(async (..._args: unknown[]) => {});

  const call = {
    id: '501',
    type: 'audio_call',
    currentUserId: OWN_ID,
    state,
    on(name: string, listener: (event: never) => void) {
      const entry = { name, listener };
      listeners.add(entry);
      return () => void listeners.delete(entry);
    },
    ring: operation(),
    join: operation(),
    look: operation(),
    leave: operation().mockImplementation(async () => state.setState({ callingState: 'left' })),
    endCall: operation(),
    updateCustom: operation(),
    sendCustomEvent: operation(),
    setDisconnectionTimeout: jest.fn(),
    camera: { enable: operation(), toggle: operation(), applyEffect: jest.fn() },
    microphone: { toggle: operation() },
  } satisfies Call;

  /** Speaks for the video service. */
  function emit<Name extends keyof CallEvents>(name: Name, event: CallEvents[Name]) {
    for (const entry of new Set(listeners)) if (entry.name === name) entry.listener(event as never);
  }

  return { ...call, emit };
}

export type FakeCall = ReturnType<typeof fakeCall>;
