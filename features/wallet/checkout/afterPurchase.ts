import { getOrCreateEventId } from '@/analytics/eventId';
import { logGenericEvent, logPurchaseEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { EventEmitterEvents } from '@/constants/appEvents';
import { PaymentStatus } from '@/constants/enums';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { attempt } from '@/core/errors';
import { queryClient } from '@/core/query/queryClient';
import { getStartupConfiguration } from '@/core/query/startupConfiguration';
import { globalValues } from '@/core/state/globalValues';
import type { PaymentValidationResult } from './models';

/** Tells the rest of the app of a paid order. Never throws: the coins show whatever analytics do. */
export function announcePurchase(answer: PaymentValidationResult, label?: string): void {
  AppEventEmitter.emit(EventEmitterEvents.REFRESH_OFFERS);
  AppEventEmitter.emit(EventEmitterEvents.PAYMENT_SUCCESS);
  void attempt('The purchase’s events failed:', () => logPurchase(answer, label));
}

/** A purchase may be what switches chat on for this person. */
export function refreshStartupConfiguration(): void {
  const cached = queryClient.getQueryData(getStartupConfiguration.queryKey);
  if (cached?.transformed.initializeChatSdk === true) return;
  void queryClient.prefetchQuery({ ...getStartupConfiguration, staleTime: 0 });
}

function logPurchase(answer: PaymentValidationResult, label?: string): void {
  const { user } = globalValues.getState();
  const value = answer.amount_spent ?? 0;
  const currency = answer.currency || 'INR';

  void attempt('Failed to get or create event id', getOrCreateEventId).then((eventId) => {
    const extraParams = {
      [A.USER_ID]: user?.user_id,
      mob: user?.mobile_no,
      [A.COUNTRY]: user?.country,
      [A.GENDER]: user?.gender,
      [A.AD_ATTRIBUTION_EVENT_ID]: eventId,
      [A.LABEL]: label,
    };
    const known = Object.entries(extraParams).filter(([, given]) => given != null);
    logPurchaseEvent(A.PURCHASE, { value, currency, extraParams: Object.fromEntries(known) });
  });

  const { event_name, properties } = answer.analytics ?? {};
  if (event_name)
    logGenericEvent(event_name, { ...properties, [A.AF_REVENUE]: value, [A.AF_CURRENCY]: currency });
  if (answer.recharge_count === 1) logGenericEvent(A.DO_PURCHASE, properties);
}

/** An expired or refused payment looks the same to the person, but is not counted here. */
export function logPaymentFailed(answer: PaymentValidationResult | undefined, label?: string): void {
  if (answer?.status !== PaymentStatus.FAILED) return;
  console.warn('The payment failed:', answer.description);
  logGenericEvent(A.PAYMENT_FAILED, {
    [A.ORDER_ID]: answer.order_id ?? null,
    [A.PAYMENT_GATEWAY]: answer.payment_gateway ?? null,
    ...(label && { [A.LABEL]: label }),
  });
}
