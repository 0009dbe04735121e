import { createStore } from 'zustand/vanilla';
import type { CallState } from './contract';

const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b);

/** A call's state, for both halves. What comes again with the same content wakes nobody. */
export function createCallState() {
  const state = createStore<CallState>(() => ({
    callingState: 'idle',
    custom: {},
    isVideoEnabled: false,
    members: [],
    remoteParticipants: [],
    hasEnded: false,
    isCreatedByMe: false,
    isRingingCall: false,
    capabilities: [],
    isCameraOn: false,
    cameraStreamId: null,
    isMicrophoneOn: true,
    isSpeakingWhileMuted: false,
  }));

  function update(fields: Partial<CallState>) {
    const now = state.getState();
    const changed = Object.entries(fields).filter(
      ([name, value]) => !isSame(now[name as keyof CallState], value),
    );
    if (changed.length > 0) state.setState(Object.fromEntries(changed));
  }

  return { state, update };
}
