import { useEffect, useState } from 'react';
import { attempt } from '@/core/errors';
import { callAudio } from '@/platform/kits/callAudio';
import type { AudioRoute, AudioRoutes } from '@/platform/kits/callAudio/contract';

/** Where the call can be heard, and where it is. Whatever fails leaves both as they were. */
export function useAudioRoutes() {
  const [known, setKnown] = useState<AudioRoutes>({ routes: [] });

  const [actions] = useState(() => {
    const take = (news: Partial<AudioRoutes> | undefined) =>
      setKnown(({ routes, current }) => ({
        routes: news?.routes ?? routes,
        current: news?.current ?? current,
      }));
    return {
      take,
      refresh: async () => take(await attempt('Error fetching audio routes:', () => callAudio.getRoutes())),
      choose: async (route: AudioRoute) =>
        take({ current: await attempt('Error switching audio route:', () => callAudio.choose(route)) }),
    };
  });

  useEffect(() => {
    const stopListening = callAudio.onChange(actions.take);
    void actions.refresh();
    return stopListening;
  }, [actions]);

  return { ...known, refresh: actions.refresh, choose: actions.choose };
}
