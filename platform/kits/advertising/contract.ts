export interface Advertising {
  /** Needs the "tracking" permission. */
  id(): Promise<string | null>;
}
