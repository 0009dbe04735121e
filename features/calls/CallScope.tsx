import { createContext, use, type ReactNode } from 'react';
import { useStore } from 'zustand';
import type { Call, CallState, Member } from '@/platform/kits/videoService/contract';
import { VideoScope } from '@/platform/kits/videoService/views';
import type { CallCustomData } from './booking';

const CallContext = createContext<Call | null>(null);

/** Goes around whatever shows one call, and never around the navigator. */
export function CallScope({ call, children }: { call: Call; children?: ReactNode }) {
  return (
    <CallContext value={call}>
      <VideoScope call={call}>{children}</VideoScope>
    </CallContext>
  );
}

export function useCall(): Call {
  const call = use(CallContext);
  if (!call) throw new Error('useCall must be used within a CallScope');
  return call;
}

/** Redraws only when what is picked changes, so pick a field or a plain value. */
export const useCallState = <Picked,>(pick: (state: CallState) => Picked): Picked =>
  useStore(useCall().state, pick);

export const useCallCustomData = (): CallCustomData => useCallState((state) => state.custom);

/** The other member, in the call or not. */
export function useRemoteUser(): Member | undefined {
  const { currentUserId } = useCall();
  return useCallState(({ members }) => members.find(({ userId }) => userId !== currentUserId));
}
