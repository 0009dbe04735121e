interface NetworkState {
  isConnected: boolean;
  /** "wifi", "cellular", "none", "unknown" … */
  type: string;
  ipAddress: string | null;
  carrier: string | null;
  /** "4g" and the like. */
  cellularGeneration: string | null;
}

export interface Network {
  state(): Promise<NetworkState>;
  /**
   * Reports once soon after the call, and then at every change. A phone that goes straight from Wi-Fi to mobile data is
   * offline for a moment: what was open on the old network is dead, though nobody says so.
   */
  onConnection(listener: (isConnected: boolean) => void): () => void;
}
