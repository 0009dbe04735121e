import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { OrderStatus } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import type { CheckoutParams, WalletParams } from '../routes';
import type { PaymentValidationResult } from './models';
import type { Outcome } from './states';

type Landing = { asksForRating?: boolean } & (
  { at: 'wallet'; params: WalletParams } | { at: 'home' } | { at: 'call'; notice: string }
);

const IN_CALL_SOURCES: (string | null)[] = [
  A.RECHARGE_COINS_TIMER_CTA,
  A.RECHARGE_COINS_GIFTS_CTA,
  A.RECHARGE_DURING_CALL_SWITCH,
  A.RECHARGE_COINS_LOW_BALANCE_ALERT,
];

const wallet = (params: WalletParams) =>
  ({ at: 'wallet', params: { source: A.REDIRECTING_TO_RAZORPAY_SCREEN, ...params } }) as const;

/** A package that is sold by time may credit no coins. */
export const noticeOf = ({ coins_credited: coins = 0 }: PaymentValidationResult) =>
  coins > 0 ? Strings.COINS_ADDED(coins) : Strings.PAYMENT_SUCCESSFUL;

/** Where the person goes from the checkout, by where the purchase started and how it ended. */
export function landingOf(source: CheckoutParams['source'], outcome: Outcome): Landing {
  if (outcome.stage === 'noOrder')
    return wallet({ orderStatus: OrderStatus.Failed, orderDisplayMessage: outcome.message });

  if (IN_CALL_SOURCES.includes(source)) return { at: 'call', notice: noticeOf(outcome.answer) };
  const coinsCredited = outcome.answer.coins_credited ?? 0;
  const asksForRating = outcome.answer.show_app_rating_modal === true;
  if (source === A.DISCOUNT_OFFER_FULL_SCREEN) return { at: 'home', asksForRating };
  return { ...wallet({ orderStatus: OrderStatus.PAID, coinsCredited }), asksForRating };
}
