import { extraConfig, getEnvVars } from '@/core/env';
import { WebSocketTracker } from './WebSocketTracker';

declare global {
  /** On the global object, so that it outlives a hot reload of this module. */
  var __WEBSOCKET_INTERCEPTOR__: boolean | undefined;
}

/** Logs the traffic of sockets to our own back end. Those of the chat and video services stay untouched. */
export function setupWebSocketLogger() {
  if (!extraConfig.enableDebugger || globalThis.__WEBSOCKET_INTERCEPTOR__) return;
  globalThis.WebSocket = new Proxy(WebSocket, {
    construct(RealWebSocket, args: ConstructorParameters<typeof WebSocket>) {
      const socket = new RealWebSocket(...args);
      const url = String(args[0] ?? 'unknown');
      if (url.includes(getEnvVars().WSS_BASE_URL)) logTraffic(socket, url);
      return socket;
    },
  });
  globalThis.__WEBSOCKET_INTERCEPTOR__ = true;
}

function logTraffic(socket: WebSocket, url: string) {
  const tracker = WebSocketTracker.getInstance();
  const send = socket.send.bind(socket);
  socket.send = (data) => {
    tracker.log('send', url, data);
    send(data);
  };
  socket.addEventListener('open', () => tracker.log('connect', url));
  socket.addEventListener('message', ({ data }) => tracker.log('receive', url, data));
  // Not the whole events: they lead to the socket, whose address holds the token.
  socket.addEventListener('error', ({ type }) => tracker.log('error', url, { type }));
  socket.addEventListener('close', ({ code, reason }) => tracker.log('close', url, { code, reason }));
}
