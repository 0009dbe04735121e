import { queryClient } from '@/core/query/queryClient';
import { wait } from '@/core/utils/values';

const MOMENT_MS = 1000;

/**
 * The person's share of work that goes on by itself: they wait no longer than they would notice. If it takes longer,
 * whatever has been loaded by the time it is done is outdated.
 */
export async function forAMoment(work: Promise<unknown>): Promise<void> {
  const isLate = await Promise.race([work.then(() => false), wait(MOMENT_MS).then(() => true)]);
  if (isLate) void work.then(() => queryClient.invalidateQueries());
}
