import { use, useEffect, useSyncExternalStore } from 'react';
import { isInsideLogin, navigationRef } from '@/core/navigation/navigationService';
import { keyboard } from '@/platform/kits/keyboard';
import type { Call, VideoClient } from '@/platform/kits/videoService/contract';
import { hasEndedOnThisPhone, onEndOnThisPhone } from '../endCall';
import { VideoClientContext } from '../VideoClientProvider';

/** A rejoined therapy session goes on too, though it never rang. */
function isGoingOn(call: Call) {
  const { isRingingCall, callingState } = call.state.getState();
  return (isRingingCall || callingState !== 'idle') && !hasEndedOnThisPhone(call);
}

/** A second ring waits until the first call is over. */
const currentCallOf = (client: VideoClient | null) => client?.calls.getState().find(isGoingOn) ?? null;

function isIncoming(call: Call) {
  const { isRingingCall, isCreatedByMe, callingState } = call.state.getState();
  // An expired login leaves the client connected.
  return (
    isRingingCall && !isCreatedByMe && callingState !== 'idle' && callingState !== 'left' && !isInsideLogin()
  );
}

function watchCalls(client: VideoClient | null, onChange: () => void) {
  if (!client) return () => {};
  const watchEach = (calls: Call[]) => calls.map((call) => call.state.subscribe(onChange));
  let stops = watchEach(client.calls.getState());
  const stopList = client.calls.subscribe((calls) => {
    stops.forEach((stop) => stop());
    stops = watchEach(calls);
    onChange();
  });
  const others = [stopList, onEndOnThisPhone(onChange), navigationRef.addListener('state', onChange)];
  return () => [...stops, ...others].forEach((stop) => stop());
}

/** Somebody else's call to this person, from its first ring to its end. */
export function useIncomingCall(): Call | null {
  const client = use(VideoClientContext);
  const subscribe = (onChange: () => void) => watchCalls(client, onChange);
  const current = useSyncExternalStore(subscribe, () => currentCallOf(client));
  const isShown = useSyncExternalStore(subscribe, () => current !== null && isIncoming(current));

  // Also for this phone's own calls.
  useEffect(() => {
    if (current) keyboard.dismiss();
  }, [current]);

  return isShown ? current : null;
}
