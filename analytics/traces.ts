import { attempt } from '@/core/errors';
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

interface TraceStart {
  traceName: string;
  attributes?: { name: string; value: string }[];
}

/** Never fails. A running trace of the same name is dropped without being reported. */
export const startTrace = ({ traceName, attributes = [] }: TraceStart) =>
  attempt(`Error starting trace ${traceName}`, async () => {
    const trace = await performance.startTrace(traceName);
    for (const { name, value } of attributes) trace.putAttribute(name, value);
    running.set(traceName, trace);
  });

/** Never fails. Does nothing unless the trace's start has completed. */
export const stopTrace = ({ traceName }: Pick<TraceStart, 'traceName'>) =>
  attempt(`Error stopping trace ${traceName}`, async () => {
    const trace = running.get(traceName);
    if (!trace) return;
    await trace.stop();
    if (running.get(traceName) === trace) running.delete(traceName);
  });
