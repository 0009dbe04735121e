import { logError } from '@/core/errors';
import type { JuspayEvent } from '@/platform/kits/juspay/contract';
import type { PaymentOrder } from '../models';
import { HyperSdkManager } from './HyperSdkManager';
import { juspayStartPayloads } from './juspayStartPayloads';
import type { OnError, OnSuccess } from './types';

const HyperEvents = { PROCESS_RESULT: 'process_result', DISMISS: 'dismiss', ERROR: 'error' };

/** With any of these the money may be on its way, and the server is asked. */
const HyperProcessResultStatus = {
  CHARGED: 'charged',
  AUTHORIZING: 'authorizing',
  PENDING_VBV: 'pending_vbv',
};

interface JuspayPayment {
  orderData: PaymentOrder;
  onSuccess: OnSuccess;
  onError: OnError;
}

/** Returns its cleanup, after which the page doesn't open and no callback is called. */
export function initiateJuspayPayment({ orderData, onSuccess, onError }: JuspayPayment): () => void {
  const cancel = new AbortController();
  const fail = (event: string) => onError({ status: 'failed', event });

  function onEvent(event: JuspayEvent) {
    if (event.event === HyperEvents.PROCESS_RESULT) {
      const isSuccess = Object.values(HyperProcessResultStatus).includes(event.payload?.status ?? '');
      if (isSuccess) onSuccess(event);
      else onError({ status: 'failed', event: event.event, ...event.payload });
    } else if (event.event === HyperEvents.DISMISS) {
      console.warn('[initiateJuspayPayment] The page was dismissed');
      fail(event.event);
    } else if (event.event === HyperEvents.ERROR) {
      onError(event);
    } else {
      console.debug('[initiateJuspayPayment] Event', event.event);
    }
  }

  const sdkPayload = orderData.juspay_payload?.sdk_payload;
  // Without a payload no page would open, and nothing would ever answer.
  if (!orderData.generated_order_id || !orderData.amount || !orderData.currency || !sdkPayload?.payload) {
    console.error('[initiateJuspayPayment] ❌ Invalid order data');
    fail('validation_error');
  } else {
    const start = juspayStartPayloads(sdkPayload);
    const processPayload = { ...start.initiatePayload, payload: sdkPayload.payload };
    HyperSdkManager.init({ ...start, processPayload, onEvent, signal: cancel.signal }).catch((error) => {
      if (cancel.signal.aborted) return;
      logError('[initiateJuspayPayment] The SDK did not start', error);
      fail('init_error');
    });
  }
  return () => cancel.abort();
}
