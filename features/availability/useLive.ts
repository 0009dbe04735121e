import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { nextChance } from '@/core/http/nextChance';
import type { SocketMessageEvent } from '@/platform/kits/webSocket/contract';
import { useSocketContext, type MessageListener } from './SocketProvider';

/** What `useQuery` or `useInfiniteQuery` returns. */
interface LiveQuery {
  dataUpdatedAt: number;
  isFetching: boolean;
  isEnabled: boolean;
  refetch: () => Promise<{ isRefetchError: boolean; error: unknown }>;
}

/**
 * Keeps what a query has loaded as the server has it. `hear` writes a message of the nearest `SocketProvider` into that. An
 * answer shows things as they were when it was asked for, so what was heard during a load is handed over again after it,
 * and each new connection brings a new load: the messages from before it are lost.
 */
export function useLive(query: LiveQuery, hear: MessageListener): void {
  const { reconnectionCount, subscribeToMessages } = useSocketContext();
  const [countAtMount] = useState(reconnectionCount);
  const heardMeanwhile = useRef<SocketMessageEvent[]>([]);
  const { dataUpdatedAt, isFetching } = query;
  const hasLoaded = dataUpdatedAt > 0;

  const hearLatest = useEffectEvent(hear);
  const listen = useEffectEvent((event: SocketMessageEvent) => {
    hear(event);
    if (isFetching) heardMeanwhile.current.push(event);
  });
  useEffect(() => subscribeToMessages((event) => listen(event)), [subscribeToMessages]);
  useLayoutEffect(() => {
    heardMeanwhile.current.splice(0).forEach((event) => hearLatest(event));
  }, [dataUpdatedAt, isFetching]);

  const readQuery = useEffectEvent(() => query);
  useEffect(() => {
    // A first load can't be replaced by a new one, as any other, and one that fails has its "Try Again".
    if (reconnectionCount === countAtMount || !hasLoaded) return undefined;
    let isOver = false;
    heardMeanwhile.current = [];
    async function loadAnew() {
      for (let round = 1; !isOver && readQuery().isEnabled; round++) {
        const { isRefetchError, error } = await readQuery().refetch();
        if (!isRefetchError) return;
        await nextChance(round, error);
      }
    }
    void loadAnew();
    return () => void (isOver = true);
  }, [reconnectionCount, countAtMount, hasLoaded]);
}
