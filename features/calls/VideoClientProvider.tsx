import { createContext, useEffect, useState, type ReactNode } from 'react';
import { attempt } from '@/core/errors';
import { afterFirstScreen } from '@/core/firstScreen';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { videoService } from '@/platform/kits/videoService';
import type { VideoClient } from '@/platform/kits/videoService/contract';
import { storedVideoLogin } from './videoLogin';

/** The signed-in person's client of the video service, or null. */
export const VideoClientContext = createContext<VideoClient | null>(null);

// The kit hands out the same client for the same person, so a new one must wait until the last has gone.
let lastDisconnection: Promise<unknown> = Promise.resolve();

async function connect(): Promise<VideoClient | null> {
  await lastDisconnection;
  const login = await storedVideoLogin();
  return login && videoService.connect(login);
}

/** Always mounted, with or without a client. The kit's own provider needs one, so it belongs around call screens only. */
export function VideoClientProvider({ children }: { children?: ReactNode }) {
  const { isLoggedIn, userId } = useGlobalContext('isLoggedIn', 'userId');
  const [client, setClient] = useState<VideoClient | null>(null);

  useEffect(() => {
    if (!isLoggedIn) return undefined;
    let isCurrent = true;
    let connecting: Promise<VideoClient | null | undefined> | undefined;
    const cancel = afterFirstScreen(() => {
      connecting = attempt('Error creating the video client:', connect);
      void connecting.then((created) => isCurrent && setClient(created ?? null));
    });
    return () => {
      cancel();
      if (!connecting) return;
      isCurrent = false;
      setClient(null);
      lastDisconnection = attempt('Error disconnecting the video client:', async () =>
        (await connecting)?.disconnectUser(),
      );
    };
  }, [isLoggedIn, userId]);

  return <VideoClientContext value={client}>{children}</VideoClientContext>;
}
