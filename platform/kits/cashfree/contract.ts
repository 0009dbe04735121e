export interface CashfreeSession {
  paymentSessionId: string;
  orderId: string;
  environment: 'SANDBOX' | 'PRODUCTION';
}

export interface CashfreeCallbacks {
  /** Means "ask the server", not "paid". */
  onVerify(orderId: string): unknown;
  onError(error: unknown, orderId?: string): unknown;
}

export interface Cashfree {
  /** Takes the place of the callbacks that were set before. */
  setCallbacks(callbacks: CashfreeCallbacks): void;
  /** Throws on an empty id. */
  startWebCheckout(session: CashfreeSession): void;
}
