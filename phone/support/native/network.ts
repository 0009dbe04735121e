import WebSocket from 'ws';
import type { Method, Modules, Os, Runtime } from './types';

/** The back end's host as scripts/tools.mjs writes it into the bundles. No other host can be reached. */
const BACK_END = /^(https|wss):\/\/backend\.test\//;

interface HttpRequest {
  method: string;
  url: string;
  headers: HeadersInit;
  data?: { string?: string };
}

/** Requests and web sockets, led to this phone's own back end. */
export function createNetwork({ emit }: Runtime, os: Os, backendUrl: string) {
  const sockets = new Map<number, WebSocket>();
  const local = (url: string) => BACK_END.test(url) && url.replace(BACK_END, `${backendUrl}/`);
  let lastRequest = 0;
  let underWay = 0;

  async function send(id: number, { method, url, headers, data }: HttpRequest) {
    underWay++;
    try {
      const address = local(url);
      if (!address) throw new Error('Offline');
      const answer = await fetch(address, { method, headers, body: data?.string });
      emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url]);
      emit('didReceiveNetworkData', [id, await answer.text()]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, (error as Error).message, false]);
    }
    underWay--;
  }

  const sendRequest: Record<Os, Method> = {
    android: (method, url, id, headers, data) => void send(id, { method, url, headers, data }),
    ios(request, tellId) {
      tellId(++lastRequest);
      void send(lastRequest, request);
    },
  };

  function connect(
    url: string,
    protocols: string[] | null,
    { headers }: WebSocket.ClientOptions,
    id: number,
  ) {
    const address = local(url);
    if (!address) return emit('websocketFailed', { id, message: 'Offline' });
    const socket = new WebSocket(address, protocols ?? [], { headers });
    sockets.set(id, socket);
    socket.on('open', () => emit('websocketOpen', { id, protocol: socket.protocol }));
    socket.on('message', (data: Buffer) =>
      emit('websocketMessage', { id, type: 'text', data: String(data) }),
    );
    socket.on('close', (code) => emit('websocketClosed', { id, code, reason: '' }));
    socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
  }

  const modules: Modules = {
    Networking: { sendRequest: sendRequest[os] },
    WebSocketModule: {
      connect,
      send: (text: string, id: number) => sockets.get(id)?.send(text),
      close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
    },
    RNCNetInfo: {
      getCurrentState: async () => ({
        type: 'wifi',
        isConnected: true,
        isInternetReachable: true,
        details: {},
      }),
    },
  };
  return {
    modules,
    isBusy: () => underWay > 0,
    close: () => sockets.forEach((socket) => socket.terminate()),
  };
}
