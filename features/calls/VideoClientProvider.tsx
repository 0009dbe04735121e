import { createContext, useEffect, useState, type ReactNode } from 'react';
import { attempt } from '@/core/errors';
import { afterFirstScreen } from '@/core/firstScreen';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { VideoClient } from '@/platform/kits/videoService/contract';
import { closeStreamVideoClient, createStreamVideoClient } from './client/videoClient';

/** The signed-in person's client of the video service, or null. */
export const VideoClientContext = createContext<VideoClient | null>(null);

/** Always mounted, with or without a client. The kit's own provider needs one, so it belongs around call screens only. */
export function VideoClientProvider({ children }: { children?: ReactNode }) {
  const { isLoggedIn, userId } = useGlobalContext('isLoggedIn', 'userId');
  const [client, setClient] = useState<VideoClient | null>(null);

  useEffect(() => {
    if (!isLoggedIn) return undefined;
    let isCurrent = true;
    const cancel = afterFirstScreen(() => {
      void attempt('Error creating the video client:', createStreamVideoClient).then(
        (opened) => isCurrent && setClient(opened ?? null),
      );
    });
    return () => {
      cancel();
      isCurrent = false;
      setClient(null);
      void closeStreamVideoClient();
    };
  }, [isLoggedIn, userId]);

  return <VideoClientContext value={client}>{children}</VideoClientContext>;
}
