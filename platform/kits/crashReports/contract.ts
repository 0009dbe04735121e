export interface CrashReports {
  setEnabled(enabled: boolean): Promise<void>;
  /** An empty one forgets the last. */
  setUserId(id: string): Promise<void>;
  /** A breadcrumb for the next report. */
  log(line: string): void;
  /** A report without a crash. Errors of requests go through `recordError` in core/errors.ts. */
  recordError(error: Error, context?: string): void;
}
