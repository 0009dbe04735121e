export interface Trace {
  putAttribute(name: string, value: string): void;
  stop(): Promise<void>;
}

export interface PerformanceMonitor {
  /** Creates a custom trace and starts it. It is reported when it is stopped. */
  startTrace(name: string): Promise<Trace>;
}
