export interface JuspayPayload {
  service: string;
  payload: Record<string, string>;
}

export interface Juspay {
  /** Loads the payment page's code and starts the kit, ahead of any payment. */
  initialise(prefetch: JuspayPayload, initiate: JuspayPayload): Promise<void>;
}
