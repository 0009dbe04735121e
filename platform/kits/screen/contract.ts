export interface Screen {
  /** Must be said before the first frame, or the system's launch screen goes by itself. */
  holdLaunchScreen(): Promise<void>;
  /** Fades out the system's launch screen, which stands from the start of the process. */
  hideLaunchScreen(): void;
  /** Blocks screenshots, recordings and the app switcher's picture. */
  preventCapture(): Promise<void>;
  allowCapture(): Promise<void>;
  /** Until `releaseAwake` with the same tag. Say it again after a call, whose end lets the screen sleep. */
  holdAwake(tag: string): Promise<void>;
  releaseAwake(tag: string): Promise<void>;
}
