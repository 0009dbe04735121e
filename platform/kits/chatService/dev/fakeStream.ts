import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios';

/** A socket as the service's client opens it, and the service's side of it. */
export class FakeSocket {
  readonly CONNECTING = 0;
  readonly OPEN = 1;
  readyState = 0;
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: (event: { code: number; reason: string }) => void;
  readonly query: URLSearchParams;
  private isOpen = false;

  constructor(url: string) {
    this.query = new URL(url).searchParams;
    fakeStream.sockets.push(this);
    setTimeout(() => this.readyState !== 3 && fakeStream.greet(this), 10);
  }

  userId = () => JSON.parse(this.query.get('json')!).user_id as string;
  token = () => this.query.get('authorization');

  say(frame: object) {
    if (!this.isOpen) {
      this.isOpen = true;
      this.readyState = this.OPEN;
      this.onopen?.();
    }
    this.onmessage?.({ data: JSON.stringify(frame) });
  }
  welcome = () =>
    this.say({ type: 'health.check', connection_id: `${this.token()}`, me: { id: this.userId() } });
  refuse = (StatusCode = 401) => this.say({ error: { code: 5, StatusCode, message: 'Refused' } });

  end(code = 1006) {
    this.readyState = 3;
    this.onclose?.({ code, reason: '' });
  }
  /** The close frame's answer takes its time. Android can't end a handshake: the socket opens all the same. */
  close() {
    if (this.readyState > 1) return;
    this.readyState = 2;
    if (this.isOpen) setTimeout(() => this.end(1000), 300);
  }
}

interface Answer {
  status?: number;
  data?: object;
  afterMs?: number;
}

/** The hosted service below its client's sockets and requests. */
export const fakeStream = {
  sockets: [] as FakeSocket[],
  requests: [] as InternalAxiosRequestConfig[],
  greet: (socket: FakeSocket) => socket.welcome(),
  answer: (_request: InternalAxiosRequestConfig): Answer => ({}),

  open: () => fakeStream.sockets.filter(({ readyState }) => readyState < 2),

  reset() {
    fakeStream.sockets = [];
    fakeStream.requests = [];
    fakeStream.greet = (socket) => socket.welcome();
    fakeStream.answer = () => ({});
    axios.defaults.adapter = async (config) => {
      fakeStream.requests.push(config);
      const { status = 200, data = {}, afterMs = 1 } = fakeStream.answer(config);
      const patience = config.timeout || Infinity;
      await new Promise((resolve) => setTimeout(resolve, Math.min(afterMs, patience)));
      if (afterMs > patience) throw new AxiosError('timeout', 'ECONNABORTED', config);
      const response = { status, data, config, headers: {}, statusText: '' };
      if (status >= 400) throw new AxiosError('refused', 'ERR_BAD_REQUEST', config, null, response);
      return response;
    };
  },
};
