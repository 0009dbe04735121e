export interface Screen {
  /** Fades out the system's launch screen, which stands from the start of the process. */
  hideLaunchScreen(): void;
  /** Blocks screenshots and recordings. */
  preventCapture(): Promise<void>;
  allowCapture(): Promise<void>;
  /** For the rest of the process. */
  keepAwake(): Promise<void>;
}
