import { DEFAULT_JUSPAY_SERVICE } from '@/constants/juspay';
import { getEnvVars } from '@/core/env';
import type { JuspayPayload } from '@/platform/kits/juspay/contract';

/** What starts the kit: an order's own values, and our settings for those that it leaves out. */
export function juspayStartPayloads(ofOrder?: Partial<JuspayPayload>) {
  const { JUSPAY_MERCHANT_ID, JUSPAY_ENVIRONMENT } = getEnvVars();
  const service = ofOrder?.service || DEFAULT_JUSPAY_SERVICE;
  const clientId = ofOrder?.payload?.clientId || JUSPAY_MERCHANT_ID;
  const merchantId = ofOrder?.payload?.merchantId || JUSPAY_MERCHANT_ID;
  const environment = ofOrder?.payload?.environment || JUSPAY_ENVIRONMENT;
  return {
    prefetchPayload: { service, payload: { clientId } },
    initiatePayload: {
      service,
      ...(ofOrder && { requestId: ofOrder.requestId || '' }),
      payload: { clientId, merchantId, environment, action: 'initiate' },
    },
  };
}
