import { getEnvVars } from '@/core/env';
import { attempt } from '@/core/errors';
import { juspay } from '@/platform/kits/juspay';

const DEFAULT_JUSPAY_SERVICE = 'in.juspay.hyperpay';

/** Warms the payment kit, so that a checkout opens without a wait. Never fails. */
export async function prefetchJuspaySDK(): Promise<void> {
  const service = DEFAULT_JUSPAY_SERVICE;
  const { JUSPAY_MERCHANT_ID: clientId, JUSPAY_ENVIRONMENT: environment } = getEnvVars();
  await attempt('[prefetchSDK] Prefetching the SDK failed', () =>
    juspay.initialise(
      { service, payload: { clientId } },
      { service, payload: { clientId, merchantId: clientId, environment, action: 'initiate' } },
    ),
  );
}
