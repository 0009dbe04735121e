import { randomUUID } from 'node:crypto';
import type { Person } from './types';

export const GATEWAY_CODES = { cashfree: 1, razorpay: 2, juspay: 3 };

export interface Payments {
  /** For the next orders. */
  gateway: keyof typeof GATEWAY_CODES;
  retry_config: { max_retries: number; retry_interval_in_ms: number } | null;
  /** While it is set, every order is refused so. */
  refusal: { status: number; message: string; refresh_offers: boolean } | null;
  /** The next validations' answers. After them a charged order is paid, and any other is pending. */
  script: ('pending' | 'failed' | 'expired' | 'refused')[];
  show_app_rating_modal: boolean;
  orders: Order[];
}

export interface Order {
  id: string;
  personId: number;
  created_on: string;
  gateway: Payments['gateway'];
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

export const createPayments = (): Payments => ({
  gateway: 'razorpay',
  retry_config: { max_retries: 3, retry_interval_in_ms: 2000 },
  refusal: null,
  script: [],
  show_app_rating_modal: false,
  orders: [],
});

export const createId = (prefix: string) => `${prefix}_${randomUUID().slice(0, 8)}`;

/** By which people know an order, in the passbook and in the help centre: there every row has a number. */
export const orderNumber = ({ orders }: Payments, order: Order) => 60_001 + orders.indexOf(order);

/** Credits once, however often it is asked. */
export function credit(order: Order, { wallet }: Person) {
  if (!order.credited) {
    wallet.balance += order.coins;
    wallet.recharge_count++;
    order.credited = { balance: wallet.balance, recharge_count: wallet.recharge_count };
  }
  return order.credited;
}
