import { frontRouteName, pushScreen } from '@/core/navigation/navigationService';
import type { CheckoutParams } from './routes';

export const CHECKOUT = 'RedirectingToRazorpayScreen';

/** Always a new checkout, as an old one would keep its order; but only one for a double tap. */
export function openCheckout(params: CheckoutParams): void {
  if (frontRouteName() !== CHECKOUT) pushScreen(CHECKOUT, params);
}
