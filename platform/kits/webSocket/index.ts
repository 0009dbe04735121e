import type { WebSocketKit } from './contract';

const isLoopback = (url: string) => /^(localhost|127(\.\d+){3}|\[::1\])$/.test(new URL(url).hostname);

// Browsers can't set a header on the handshake. The local back end takes the token as a sub-protocol; no other server
// gets it that way, as proxies log sub-protocols freely. Not `recorded`: that would note the token.
export const webSocket: WebSocketKit = {
  open: (url, token) => new WebSocket(url, isLoopback(url) ? ['bearer', token] : []),
};
