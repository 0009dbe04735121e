import { network } from '@/platform/kits/network';
import { webSocket } from '@/platform/kits/webSocket';
import type { VideoLogin } from '../contract';
import type { Notice, RoomName, Step } from './frames';

const LONGEST_PAUSE_MS = 10_000;
const ANSWER_WITHIN_MS = 15_000;

export type LineState = 'up' | 'down' | 'offline';
export type Line = ReturnType<typeof createLine>;

/** The socket to the hub. It comes back by itself until it is closed. */
export function createLine(
  { hubUrl, fetchToken }: VideoLogin,
  onNotice: (notice: Notice) => void,
  onState: (state: LineState) => void,
) {
  let state: LineState = 'offline';
  let attempt = new AbortController();
  let socket: WebSocket | undefined;
  let token: string | undefined;
  let failures = 0;
  let asked = 0;
  /** Unanswered questions; those with a `frame` still wait for the line. */
  const questions = new Map<number, { frame?: string; settle(refusal?: string): void }>();

  function become(next: LineState) {
    if (next === state) return;
    state = next;
    for (const question of questions.values()) {
      if (next === 'up' && question.frame) socket?.send(question.frame);
      if (next === 'up') question.frame = undefined;
      else if (next === 'offline' || !question.frame) question.settle('The connection was lost');
    }
    onState(next);
  }

  function hangUp() {
    attempt.abort();
    socket?.close();
    attempt = new AbortController();
    return attempt.signal;
  }

  async function dial() {
    const signal = hangUp();
    become('down');
    function again() {
      if (signal.aborted) return;
      if (state === 'up') return void dial();
      token = undefined;
      setTimeout(() => signal.aborted || dial(), Math.min(500 * 2 ** failures++, LONGEST_PAUSE_MS));
    }

    token ??= await fetchToken().catch(() => undefined);
    if (signal.aborted || !token) return again();
    socket = webSocket.open(hubUrl, token);
    socket.addEventListener('close', again);
    socket.addEventListener('message', ({ data }) => signal.aborted || receive(JSON.parse(data)));
  }

  function receive(notice: Notice) {
    if (notice.is === 'answer') return questions.get(notice.ask)?.settle(notice.refusal);
    if (notice.is !== 'welcome') return onNotice(notice);
    failures = 0;
    become('up');
  }

  function goOffline() {
    hangUp();
    become('offline');
  }

  let hasNetwork: boolean | undefined;
  const stopWatching = network.onConnection((isConnected) => {
    if (isConnected === hasNetwork) return;
    hasNetwork = isConnected;
    if (isConnected) void dial();
    else goOffline();
  });

  return {
    ask: (room: RoomName, step: Step, limitMs = ANSWER_WITHIN_MS) =>
      new Promise<void>((resolve, reject) => {
        if (hasNetwork === false) throw new Error('There is no connection');
        const ask = ++asked;
        const frame = JSON.stringify({ ...step, ask, room });
        // Only the wait for the line is limited: a test's clock leaps past answers that are on their way.
        const limit = state === 'up' ? undefined : setTimeout(giveUp, limitMs);
        function giveUp() {
          if (questions.get(ask)?.frame) settle('The call hub cannot be reached');
        }
        function settle(refusal?: string) {
          clearTimeout(limit);
          questions.delete(ask);
          if (refusal) reject(new Error(refusal));
          else resolve();
        }
        questions.set(ask, { frame: state === 'up' ? undefined : frame, settle });
        if (state === 'up') socket?.send(frame);
      }),

    close() {
      stopWatching();
      hasNetwork = false;
      goOffline();
    },
  };
}
