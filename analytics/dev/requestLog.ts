import { create } from 'zustand';
import { MAX_ENTRIES } from './cappedList';
import { maskSecrets } from './maskSecrets';

export interface LoggedRequest {
  id: number;
  method: string;
  url: string;
  headers: Record<string, string>;
  body: unknown;
  /** Absent while the request is under way; 0 when no answer came. */
  status?: number;
  durationMs?: number;
  answer?: unknown;
}

/** Newest first. */
export const useRequestLog = create<{ requests: LoggedRequest[] }>(() => ({ requests: [] }));

let isStarted = false;
let lastId = 0;

/** Records every XMLHttpRequest from now on, which is what the HTTP clients use in the browser and on phones. */
export function startRequestLogging() {
  if (isStarted) return;
  isStarted = true;

  globalThis.XMLHttpRequest = class extends XMLHttpRequest {
    private logged = { method: '', url: '', headers: {} as Record<string, string> };

    override open(
      method: string,
      url: string | URL,
      ...rest: [boolean?, (string | null)?, (string | null)?]
    ) {
      this.logged = { method: method.toUpperCase(), url: String(url), headers: {} };
      super.open(method, url, rest[0] ?? true, rest[1], rest[2]);
    }

    override setRequestHeader(name: string, value: string) {
      this.logged.headers[name] = value;
      super.setRequestHeader(name, value);
    }

    override send(body?: Parameters<XMLHttpRequest['send']>[0]) {
      const id = ++lastId;
      const sentAt = Date.now();
      add({ id, ...maskSecrets({ ...this.logged, body: readable(body) }) });
      this.addEventListener('loadend', () =>
        complete(id, {
          status: this.status,
          durationMs: Date.now() - sentAt,
          answer: maskSecrets(readable(this.response)),
        }),
      );
      super.send(body);
    }
  };
}

function readable(body: unknown) {
  if (typeof body !== 'string') return body == null ? undefined : '(not text)';
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
}

function add(request: LoggedRequest) {
  useRequestLog.setState(({ requests }) => ({ requests: [request, ...requests].slice(0, MAX_ENTRIES) }));
}

function complete(id: number, outcome: Partial<LoggedRequest>) {
  useRequestLog.setState(({ requests }) => ({
    requests: requests.map((request) => (request.id === id ? { ...request, ...outcome } : request)),
  }));
}
