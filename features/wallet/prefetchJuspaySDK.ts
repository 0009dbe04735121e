import { getEnvVars } from '@/core/env';
import { attempt } from '@/core/errors';
import { juspay } from '@/platform/kits/juspay';

const DEFAULT_JUSPAY_SERVICE = 'in.juspay.hyperpay';
/** The client id too. */
const DEFAULT_JUSPAY_MERCHANT_ID = 'duvizov';

/** Warms the payment kit, so that a checkout opens without a wait. Never fails. */
export async function prefetchJuspaySDK(): Promise<void> {
  const service = DEFAULT_JUSPAY_SERVICE;
  const clientId = DEFAULT_JUSPAY_MERCHANT_ID;
  const environment = getEnvVars().JUSPAY_ENVIRONMENT;
  await attempt('[prefetchSDK] Prefetching the SDK failed', () =>
    juspay.initialise(
      { service, payload: { clientId } },
      { service, payload: { clientId, merchantId: clientId, environment, action: 'initiate' } },
    ),
  );
}
