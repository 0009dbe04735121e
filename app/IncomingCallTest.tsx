import { use, useEffect } from 'react';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { leaveCall } from '@/features/calls/endCall';
import { useIncomingCall } from '@/features/calls/incoming/useIncomingCall';
import { VideoClientContext } from '@/features/calls/VideoClientProvider';
import { CallLayer } from '@/ui/CallLayer';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { lazyScreen } from '@/ui/lazyScreen';
import { callScreen } from './loadCallScreen';
import { SheetHost } from './SheetHost';

const RingingCallContent = lazyScreen(callScreen('TavunRingingCallContent'));

/** A host never navigates to a call: it lies above whatever screen is open, and is gone when it is over. */
export function IncomingCallTest() {
  const call = useIncomingCall();
  const { isHost } = useGlobalContext('isHost');
  const canRing = use(VideoClientContext) !== null && isHost;

  // A ringing phone shouldn't wait for code.
  useEffect(() => {
    if (canRing) RingingCallContent.preload();
  }, [canRing]);

  return (
    call && (
      <ErrorBoundary key={call.id} report="Incoming call" onBroken={() => void leaveCall(call)}>
        <CallLayer>
          <SheetHost>
            <RingingCallContent call={call} />
          </SheetHost>
        </CallLayer>
      </ErrorBoundary>
    )
  );
}
