export interface RazorpayOptions {
  key: string;
  order_id: string;
  amount: number;
  currency: string;
  name: string;
  description: string;
  image: string;
  theme: { color: string };
  prefill: { contact: string; name: string };
}

export interface RazorpayResult {
  razorpay_payment_id: string;
  razorpay_order_id: string;
  razorpay_signature: string;
}

export interface Razorpay {
  /** Rejects with a plain record, also when the sheet is closed. Of two calls at once, the paid order's gets the result. */
  open(options: RazorpayOptions): Promise<RazorpayResult>;
}
