import { webSocket } from '@/platform/kits/webSocket';
import { ChatTokenRefused, PATIENCE_MS, type ChatEvent, type ChatOwner, type TokenSource } from './contract';

const RETRY_MS = { first: 250, longest: 4000 };
/** A browser is not told why a handshake failed, so the back end accepts it and closes with this code. */
const TOKEN_REFUSED = 4401;

type Frame = ChatEvent | { type: 'welcome'; connectionId: string; owner: ChatOwner };

export type LocalSession = ReturnType<typeof createLocalSession>;

/** One user's socket to the local back end's chat, and their requests. */
export function createLocalSession(
  backEndUrl: string,
  firstToken: string,
  freshToken: TokenSource,
  emit: (event: ChatEvent) => void,
) {
  let token = firstToken;
  let connectionId: string | undefined;
  /** Ends the socket that is open or opening. */
  let close: (() => void) | undefined;
  /** Stands for the running attempts to get back online; they stop when it is replaced. */
  let mending: object | undefined;

  function open(): Promise<ChatOwner> {
    return new Promise((resolve, reject) => {
      const socket = webSocket.open(new URL('/ws/chat', backEndUrl).href.replace(/^http/, 'ws'), token);
      const timer = setTimeout(() => end(), PATIENCE_MS);
      const end = (reason = new Error('The chat connection has closed')) => {
        clearTimeout(timer);
        socket.onmessage = socket.onclose = null;
        socket.close();
        const wasOnline = connectionId !== undefined;
        close = connectionId = undefined;
        reject(reason);
        if (wasOnline) emit({ type: 'connection', isOnline: false });
        return wasOnline;
      };
      close = end;
      socket.onclose = ({ code }) => {
        if (end(code === TOKEN_REFUSED ? new ChatTokenRefused() : undefined)) void mend();
      };
      socket.onmessage = ({ data }) => {
        const frame: Frame = JSON.parse(data);
        if (frame.type !== 'welcome') return emit(frame);
        clearTimeout(timer);
        connectionId = frame.connectionId;
        resolve(frame.owner);
      };
    });
  }

  async function mend() {
    const own = (mending = {});
    for (let delay = RETRY_MS.first; mending === own; delay = Math.min(delay * 2, RETRY_MS.longest)) {
      try {
        await open();
        return emit({ type: 'connection', isOnline: true });
      } catch (error) {
        if (error instanceof ChatTokenRefused) token = await freshToken();
        await new Promise((resolve) => setTimeout(resolve, delay));
      }
    }
  }

  const post = (action: string, body: object) =>
    fetch(`${backEndUrl}local-chat/${action}`, {
      method: 'POST',
      headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' },
      body: JSON.stringify({ ...body, connectionId }),
      signal: AbortSignal.timeout(PATIENCE_MS),
    });

  return {
    open,
    pause() {
      mending = undefined;
      close?.();
    },
    resume() {
      if (!close) void mend();
    },
    async ask<Answer>(action: string, body: object = {}): Promise<Answer> {
      let response = await post(action, body);
      if (response.status === 401) {
        token = await freshToken();
        response = await post(action, body);
      }
      const { result, message } = await response.json();
      if (!response.ok) throw Object.assign(new Error(message), { status: response.status });
      return result;
    },
  };
}
