import { attempt } from '@/core/errors';
import { HyperSdkManager } from './checkout/gateways/HyperSdkManager';
import { juspayStartPayloads } from './checkout/gateways/juspayStartPayloads';

/** Starts the payment kit early, so that a checkout opens without a wait. Never fails. */
export async function prefetchJuspaySDK(): Promise<void> {
  const { prefetchPayload, initiatePayload } = juspayStartPayloads();
  await attempt('[prefetchSDK] Prefetching the SDK failed', () =>
    HyperSdkManager.initialiseJuspaySDK(prefetchPayload, initiatePayload),
  );
}
