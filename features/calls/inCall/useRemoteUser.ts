import type { Member } from '@/platform/kits/videoService/contract';
import { useCall, useCallState } from '../CallScope';

/** The other member, in the call or not. */
export function useRemoteUser(): Member | undefined {
  const { currentUserId } = useCall();
  return useCallState(({ members }) => members.find(({ userId }) => userId !== currentUserId));
}
