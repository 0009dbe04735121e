import type { JuspayEvent, JuspayPayload } from '@/platform/kits/juspay/contract';
import type { RazorpayResult } from '@/platform/kits/razorpay/contract';

/** Of the gateways' data it carries only that of its own gateway. */
export interface PaymentOrder {
  /** A code of `PaymentGateway`. */
  payment_gateway: number;
  generated_order_id: string;
  /** In the unit that the gateway wants. */
  amount: number;
  currency: string;
  metadata?: { razorpay?: { api_key_id?: string } | null; payment_session_id?: string } | null;
  juspay_payload?: { sdk_payload?: Partial<JuspayPayload> | null } | null;
  retry_config?: { max_retries?: number; retry_interval_in_ms?: number } | null;
}

/** What a gateway hands back when it thinks that the person has paid: Razorpay's, Cashfree's or Juspay's fields. */
export type GatewayResult = Partial<RazorpayResult> & {
  payment_gateway?: number;
  order_id?: string;
} & JuspayEvent;

export interface PaymentValidationResult {
  /** A code of `PaymentStatus`. */
  status?: number;
  order_id?: string | number | null;
  payment_gateway?: number | null;
  description?: string | null;
  amount_spent?: number;
  currency?: string | null;
  balance?: number;
  /** This one included. */
  recharge_count?: number;
  coins_credited?: number;
  show_app_rating_modal?: boolean;
  analytics?: { event_name?: string; properties?: Record<string, unknown> } | null;
}
