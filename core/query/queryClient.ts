import { notifyManager, QueryClient } from '@tanstack/react-query';
import { retryPace } from '../http/retries';
import { CarefulMutationCache, repeatsOnce } from './repeats';

/** What a declared query answers: the body as it came, and the app's model of it. */
export interface QueryPayload<Raw, Model> {
  raw: Raw;
  transformed: Model;
}

// A timer, as usual, would come after the second of a double tap, which then sends a request twice.
notifyManager.setScheduler(queueMicrotask);

const onFailure = {
  retryDelay: () => 1000 * retryPace.factor,
  // Offline, a request fails and the screen says so. Paused, it would spin, and go out when nobody expects it.
  networkMode: 'always',
} as const;

export const queryClient = new QueryClient({
  mutationCache: new CarefulMutationCache(),
  defaultOptions: {
    queries: {
      ...onFailure,
      retry: repeatsOnce,
      staleTime: 300_000,
      gcTime: 600_000,
      refetchOnWindowFocus: false,
      refetchOnReconnect: true,
    },
    mutations: onFailure,
  },
});
