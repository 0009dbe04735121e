/** `data` is the frame's text. */
export interface SocketMessageEvent {
  data: string;
}

export interface WebSocketKit {
  /**
   * Opens a connection in the name of the token's owner. Both halves look up the global `WebSocket` at each call,
   * because the developer overlay replaces it.
   */
  open(url: string, token: string): WebSocket;
}
