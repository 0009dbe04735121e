/** Android's battery saver puts an app to sleep in the background, where it then misses calls. */
export interface BatteryOptimization {
  /** False wherever there is no such thing. */
  isEnabled(): Promise<boolean>;
  openSettings(): Promise<void>;
}
