import { useEffect, useState } from 'react';
import { attempt } from '@/core/errors';
import { performance } from '@/platform/kits/performance';

/** Measures from the feed's start until it first has hosts, or goes away. */
export function useFeedLoadTrace(hasHosts: boolean): void {
  const [isWaiting, setWaiting] = useState(true);
  if (hasHosts && isWaiting) setWaiting(false);

  useEffect(() => {
    if (!isWaiting) return undefined;
    const started = attempt('Error in starting trace', () => performance.startTrace('host_feed_load_time'));
    return () => void attempt('Error in stopping trace', async () => (await started)?.stop());
  }, [isWaiting]);
}
