import { readFileSync } from 'node:fs';
import WebSocket from 'ws';
import type { Method, Modules, Os, Runtime } from './types';

/** The back end's host as scripts/tools.mjs writes it into the bundles. No other host can be reached. */
const BACK_END = /^(https|wss):\/\/backend\.test\//;

interface HttpRequest {
  method: string;
  url: string;
  headers: HeadersInit;
  data?: { string?: string; formData?: FormPart[] };
  /** In milliseconds, or 0. Real time doesn't count: a start can keep this process, with its back end, busy for longer. */
  timeout: number;
}

type FormPart = { fieldName: string } & ({ string: string } | { uri: string; name: string; type: string });

/** A form's files are read from this machine, by their "file:" addresses. */
function createForm(parts: FormPart[]) {
  const form = new FormData();
  for (const part of parts) {
    if ('string' in part) form.append(part.fieldName, part.string);
    else
      form.append(
        part.fieldName,
        new Blob([readFileSync(new URL(part.uri))], { type: part.type }),
        part.name,
      );
  }
  return form;
}

/** Requests and web sockets, led to this phone's own back end. */
export function createNetwork({ emit }: Runtime, os: Os, backendUrl: string) {
  const sockets = new Map<number, WebSocket>();
  const local = (url: string) => BACK_END.test(url) && url.replace(BACK_END, `${backendUrl}/`);
  let lastRequest = 0;
  const underWay = new Map<number, { timeLimit: number; stopping: AbortController }>();

  async function send(id: number, { method, url, headers, data, timeout }: HttpRequest) {
    const stopping = new AbortController();
    underWay.set(id, { timeLimit: timeout || Infinity, stopping });
    try {
      const address = local(url);
      if (!address) throw new Error('Offline');
      const form = data?.formData && createForm(data.formData);
      const sent = new Headers(headers);
      if (form) sent.delete('Content-Type'); // `fetch` writes it anew, with the form's boundary
      const answer = await fetch(address, {
        method,
        headers: sent,
        body: form ?? data?.string,
        signal: stopping.signal,
      });
      emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url]);
      emit('didReceiveNetworkData', [id, await answer.text()]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      const { message, name } = error as Error;
      // Android tells of a call's time-out as of any other failure.
      emit('didCompleteNetworkResponse', [id, message, os === 'ios' && name === 'TimeoutError']);
    }
    underWay.delete(id);
  }

  const sendRequest: Record<Os, Method> = {
    android: (method, url, id, headers, data, _responseType, _isIncremental, timeout) =>
      void send(id, { method, url, headers, data, timeout }),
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
    Networking: {
      sendRequest: sendRequest[os],
      abortRequest: (id: number) => underWay.get(id)?.stopping.abort(),
    },
    WebSocketModule: {
      connect,
      send: (text: string, id: number) => sockets.get(id)?.send(text),
      close(_code: number, _reason: string, id: number) {
        const socket = sockets.get(id);
        // Android knows a socket only once it is open, and lets a handshake go on.
        if (os === 'ios' || socket?.readyState === WebSocket.OPEN) socket?.close();
      },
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
    isBusy: () => underWay.size > 0,
    /** So much later, requests with a shorter time limit have ended. */
    skip: (ms: number) =>
      underWay.forEach(({ timeLimit, stopping }) => {
        if (timeLimit <= ms) stopping.abort(new DOMException('Timed out', 'TimeoutError'));
      }),
    close: () => sockets.forEach((socket) => socket.terminate()),
  };
}
