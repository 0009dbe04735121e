import { randomUUID } from 'node:crypto';

export const GATEWAY_CODES = { cashfree: 1, razorpay: 2, juspay: 3 };
type Gateway = keyof typeof GATEWAY_CODES;

export type Wallet = ReturnType<typeof createWallet>;
export const createWallet = (balance: number, recharge_count: number) => ({
  balance,
  recharge_count,
  minimum_balance_required: 50,
  minimum_balance_required_for_therapy: 300,
});

export interface Order {
  id: string;
  personId: number;
  created_on: string;
  gateway: Gateway;
  /** In whole units of the currency. */
  amount: number;
  currency: string;
  /** With the offer's bonus. */
  coins: number;
  offerId?: number;
  /** Where in the app it was ordered. */
  source: unknown;
  /** Set while the gateway holds the money. */
  receipt: { payment_id: string; signature: string } | null;
  /** The wallet just after the coins were credited. */
  credited: { balance: number; recharge_count: number } | null;
}

export type Payments = ReturnType<typeof createPayments>;
export const createPayments = () => ({
  /** For the next orders. */
  gateway: 'razorpay' as Gateway,
  retry_config: { max_retries: 3, retry_interval_in_ms: 2000 },
  /** While it is set, every order is refused so. */
  refusal: null as { status: number; message: string; refresh_offers: boolean } | null,
  /** The next validations' answers. After them a charged order is paid, and any other is pending. */
  script: [] as ('pending' | 'failed' | 'expired' | 'refused')[],
  show_app_rating_modal: false,
  orders: [] as Order[],
});

export const createId = (prefix: string) => `${prefix}_${randomUUID().slice(0, 8)}`;

/** By which people know an order, in the passbook and in the help centre: there every row has a number. */
export const orderNumber = ({ orders }: Payments, order: Order) => 60_001 + orders.indexOf(order);

/** Credits once, however often it is asked. */
export function credit(order: Order, wallet: Wallet) {
  if (!order.credited) {
    wallet.balance += order.coins;
    wallet.recharge_count++;
    order.credited = { balance: wallet.balance, recharge_count: wallet.recharge_count };
  }
  return order.credited;
}
