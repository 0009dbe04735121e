import { addNewest } from './cappedList';
import { maskSecrets } from './maskSecrets';

export interface SocketLogEntry {
  type: 'connect' | 'send' | 'receive' | 'error' | 'close';
  url: string;
  data: unknown;
  timestamp: number;
}

type Listener = (logs: SocketLogEntry[]) => void;

export class WebSocketTracker {
  private static instance: WebSocketTracker | undefined;
  private logs: SocketLogEntry[] = [];
  private listeners = new Set<Listener>();

  static getInstance() {
    return (WebSocketTracker.instance ??= new WebSocketTracker());
  }

  log(type: SocketLogEntry['type'], url: string, data?: unknown) {
    addNewest(this.logs, { type, url: maskSecrets(url), data: maskSecrets(data), timestamp: Date.now() });
    this.notify();
  }

  /** Newest first. */
  getLogs() {
    return [...this.logs];
  }

  clearLogs() {
    this.logs = [];
    this.notify();
  }

  subscribe(listener: Listener) {
    this.listeners.add(listener);
    listener(this.getLogs());
    return () => void this.listeners.delete(listener);
  }

  private notify() {
    const logs = this.getLogs();
    for (const listener of this.listeners) listener(logs);
  }
}
