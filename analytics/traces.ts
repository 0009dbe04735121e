import { logError } from '@/core/errors';
import { performance } from '@/platform/kits/performance';
import type { Trace } from '@/platform/kits/performance/contract';

export const FirebasePerfConstants = {
  STREAM_CALL_ACCEPTED_TO_JOINED: 'stream_call_accepted_to_joined',
  NET_INFO_TYPE: 'net_info_type',
  HOME_FEED_LOAD_TIME: 'home_feed_load_time',
  JUSPAY_SDK_INITIALISATION: 'juspay_sdk_initialisation',
  JUSPAY_PAYMENT_PAGE: 'juspay_payment_page',
} as const;

/** Held by name, so that one screen can start a trace and another stop it. */
const running = new Map<string, Trace>();

/** Never fails. A running trace of the same name is dropped without being reported. */
export async function startTrace({
  traceName,
  attributes = [],
}: {
  traceName: string;
  attributes?: { name: string; value: string }[];
}) {
  try {
    const trace = await performance.startTrace(traceName);
    for (const { name, value } of attributes) trace.putAttribute(name, value);
    running.set(traceName, trace);
  } catch (error) {
    logError(`Error starting trace ${traceName}`, error);
  }
}

/** Never fails. Does nothing unless the trace's start has completed. */
export async function stopTrace({ traceName }: { traceName: string }) {
  const trace = running.get(traceName);
  if (!trace) return;
  try {
    await trace.stop();
    if (running.get(traceName) === trace) running.delete(traceName);
  } catch (error) {
    logError(`Error stopping trace ${traceName}`, error);
  }
}
