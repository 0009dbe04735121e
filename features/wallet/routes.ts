import type { CodeOf, OrderStatus } from '@/constants/enums';
import type { SelectedPackage } from './rechargePackage';

/** The running call's booking, of which a purchase needs only the id. */
interface BookingData {
  id: number | string;
}

export interface WalletParams {
  /** Where the person came from. The wallet passes it on to the checkout, like the booking. */
  source?: string | null;
  bookingData?: BookingData | null;
  /** These three tell of the order that the checkout has just handled. */
  orderStatus?: CodeOf<typeof OrderStatus>;
  orderDisplayMessage?: string;
  coinsCredited?: number;
}

export interface CheckoutParams {
  selectedPackage: SelectedPackage;
  /** Where the purchase started. It goes with the order, and decides where the person lands. */
  source: string | null;
  bookingData?: BookingData | null;
  /** For the purchase's events. */
  label?: string;
}

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    WalletScreen: WalletParams | undefined;
    RedirectingToRazorpayScreen: CheckoutParams;
  }
}
