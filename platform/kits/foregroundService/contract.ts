export interface ServiceNotification {
  id: number;
  title: string;
  message: string;
  icon: string;
  largeIcon: string;
  color: string;
}

interface ServiceTask {
  everyMs: number;
  run(): void;
}

/** Android only: keeps the process alive behind a standing notification. */
export interface ForegroundService {
  /** A service that the system refuses is stopped and reported to `onError`. */
  register(onError: (error: Error) => void): void;
  start(notification: ServiceNotification, task: ServiceTask): Promise<void>;
  /** Ends the service and its task. */
  stop(): Promise<void>;
  /** Whether this process has started it and not stopped it since; the system isn't asked. */
  isRunning(): boolean;
}
