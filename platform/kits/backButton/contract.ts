export interface BackButton {
  /** The handler added last is asked first; one that answers true has dealt with the press. */
  onPress(handler: () => boolean): () => void;
  exitApp(): void;
}
