import type { CDPSession } from '@playwright/test';

/** What is still held after a collection, in megabytes. */
export async function heapOf(devTools: CDPSession) {
  await devTools.send('HeapProfiler.collectGarbage');
  return (await devTools.send('Runtime.getHeapUsage')).usedSize / 1e6;
}
