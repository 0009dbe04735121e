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
  /** Reports once soon after the call, and then at every change. */
  onConnection(listener: (isConnected: boolean) => void): () => void;
}
