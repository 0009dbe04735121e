export interface JuspayPayload {
  service: string;
  requestId?: string;
  payload: Record<string, unknown>;
}

export interface JuspayEvent {
  event?: string;
  error?: boolean;
  payload?: { status?: string } | null;
}

export interface Juspay {
  /**
   * Loads the payment page's code and starts the kit. It does not wait: unless it answers that the kit `isReady`
   * already, the event "initiate_result" tells. On Android a start can fail without any event.
   */
  initialise(prefetch: JuspayPayload, initiate: JuspayPayload): Promise<{ isReady: boolean }>;
  /** Opens the payment page of a kit that is ready. */
  process(payload: JuspayPayload): void;
  onEvent(listener: (event: JuspayEvent) => void): () => void;
  /** Whether the payment page is up and has taken the press. */
  handleBackPress(): boolean;
  /** Closes the page too. The next payment needs `initialise` again. */
  terminate(): void;
}
