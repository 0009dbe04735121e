import type { WebSocketKit } from './contract';

/** React Native's constructor takes a third argument, which the browser's types don't know. */
type WithHeaders = new (
  url: string,
  protocols: null,
  options: { headers: Record<string, string> },
) => WebSocket;

export const webSocket: WebSocketKit = {
  open: (url, token) =>
    new (WebSocket as unknown as WithHeaders)(url, null, { headers: { Authorization: `Bearer ${token}` } }),
};
