import type { AxiosRequestConfig } from 'axios';
import { secondsUntil } from '@/analytics/extractors';
import { PaymentGateway, PaymentStatus } from '@/constants/enums';
import { hasNoVerdict, isRefusal, logError, statusOf } from '@/core/errors';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import type { SelectedPackage } from '@/core/models/wallet';
import { numberOf } from '@/core/utils/values';
import type { GatewayResult, PaymentOrder, PaymentValidationResult } from './models';
import type { Verdict } from './states';

const { RAZORPAY, CASHFREE, JUSPAY } = PaymentGateway;

/** Its fields may be anything. */
export type OrderRefusal = { message?: unknown; refresh_offers?: unknown } | null | undefined;

const timerRemainingSec = ({ offer }: SelectedPackage) => secondsUntil(offer?.expiration) ?? '0';

/** Only a 200 is an order: the server refuses with other 2xx statuses too. */
export async function generateOrder(selected: SelectedPackage, source: string | null) {
  const { status, data } = await retryingApiClient.post(
    'payments/orders/order/',
    {
      recharge_package_id: selected.id,
      offer_id: selected.offer?.id,
      source,
      analytics: {
        position_number: selected.index ?? null,
        timer_remaining_sec: timerRemainingSec(selected),
      },
      payment_gateways: [RAZORPAY, CASHFREE, JUSPAY],
    },
    { noRepeat: true },
  );
  return status === 200 && data && typeof data === 'object'
    ? { order: data as PaymentOrder }
    : { refusal: data as OrderRefusal };
}

/** What the server needs to find the payment at the order's gateway. */
export function formatPaymentData(order: PaymentOrder, result: GatewayResult, booking_id?: number | string) {
  const { payment_gateway } = order;
  switch (payment_gateway) {
    case RAZORPAY: {
      const { razorpay_order_id: generated_order_id, razorpay_payment_id, razorpay_signature } = result;
      return { generated_order_id, razorpay_payment_id, razorpay_signature, payment_gateway, booking_id };
    }
    case CASHFREE:
      return { generated_order_id: result.order_id, payment_gateway, booking_id };
    case JUSPAY: {
      const { generated_order_id } = order;
      return { generated_order_id, payment_gateway, booking_id, status: result.payload?.status };
    }
    default:
      throw new Error(`Unsupported payment gateway: ${payment_gateway}`);
  }
}

const toValidationResult = (sent: PaymentValidationResult): PaymentValidationResult => ({
  ...sent,
  status: numberOf(sent.status),
  amount_spent: numberOf(sent.amount_spent),
  balance: numberOf(sent.balance),
  recharge_count: numberOf(sent.recharge_count),
  coins_credited: numberOf(sent.coins_credited),
});

/** Another validation is under way, or too many are: that says nothing about money that the gateway has taken. */
const NO_VERDICTS: unknown[] = [409, 429];

/** Never throws. It may be repeated: the server takes it many times and credits once. */
export async function validatePayment(
  paymentData: object,
  selected: SelectedPackage,
  options?: AxiosRequestConfig,
): Promise<Verdict> {
  try {
    const { data } = await retryingApiClient.post<PaymentValidationResult | null>(
      'payments/orders/validate/',
      {
        ...paymentData,
        analytics: { position_number: selected.index, timer_remaining_sec: timerRemainingSec(selected) },
      },
      { isRepeatable: true, ...options },
    );
    if (data?.status == null) return { is: 'pending' };
    const answer = toValidationResult(data);
    if (answer.status === PaymentStatus.PENDING) return { is: 'pending' };
    return { is: answer.status === PaymentStatus.PAID ? 'paid' : 'failed', answer };
  } catch (error) {
    logError('The validation failed:', error);
    const isFailed = isRefusal(error) && !NO_VERDICTS.includes(statusOf(error));
    return isFailed ? { is: 'failed' } : { is: 'pending', isUnheard: hasNoVerdict(error) };
  }
}
