import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { attempt } from '@/core/errors';
import { queryClient } from '@/core/query/queryClient';
import { getStartupConfiguration } from '@/core/query/startupConfiguration';
import type { PaymentValidationResult } from './models';
import { logPurchase } from './purchaseEvents';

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
