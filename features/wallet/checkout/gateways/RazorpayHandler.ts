import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { getEnvVars } from '@/core/env';
import { isIOS } from '@/core/utils/device';
import { razorpay } from '@/platform/kits/razorpay';
import type { RazorpayOptions } from '@/platform/kits/razorpay/contract';
import { throwAppError } from './throwAppError';
import type { HandlerInput, OnError, OnSuccess, PaymentHandler } from './types';

/** iOS presents no sheet over a screen that is still arriving. */
const IOS_DELAY_MS = 500;

function getRazorpayConfig(input: HandlerInput): RazorpayOptions {
  const { amount, currency, generated_order_id: order_id } = input;
  const key = input.metadata?.razorpay?.api_key_id;
  if (!key || !order_id) throwAppError('The order lacks Razorpay’s data', { order_id });
  return {
    description: Strings.PAY_TO_SORVAN_TECH,
    image: getEnvVars().RAZORPAY_LOGO_URL,
    currency,
    key,
    amount,
    name: 'Mivo',
    order_id,
    theme: { color: colors.primary.primary600 },
    prefill: { contact: input.userContact, name: input.userName },
  };
}

export class RazorpayHandler implements PaymentHandler {
  private opening?: ReturnType<typeof setTimeout>;

  pay(input: HandlerInput, onSuccess: OnSuccess, onError: OnError) {
    const options = getRazorpayConfig(input);
    // Only the kit's own failure is an error: whatever goes wrong in `onSuccess`, the person has paid.
    const open = () => void (async () => razorpay.open(options))().then(onSuccess, onError);
    if (isIOS()) this.opening = setTimeout(open, IOS_DELAY_MS);
    else open();
  }

  cleanup() {
    clearTimeout(this.opening);
  }
}
