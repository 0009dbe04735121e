export interface KeyboardState {
  isOpen: boolean;
  /** From the window's bottom edge; 0 while closed. */
  height: number;
}

/** The on-screen keyboard. */
export interface KeyboardKit {
  current(): KeyboardState;
  dismiss(): void;
  /** Returns the way to stop listening. One change may be told twice: as it begins and when it is done. */
  onChange(listener: (state: KeyboardState) => void): () => void;
}
