/** Calls back with one value at once and then at an interval, `maxRetry` times in all. */
export class RetryClassManager<Value> {
  private series?: { value: Value; timer: ReturnType<typeof setInterval> };

  constructor(
    private readonly interval = 3000,
    private readonly maxRetry = 3,
  ) {}

  /** Another value ends the running series; the same one leaves it alone. */
  start(value: Value, callback: (value: Value, sendNumber: number) => void): void {
    if (this.series?.value === value) return;
    this.stop();
    let sent = 1;
    const timer = setInterval(
      () => (sent < this.maxRetry ? callback(value, ++sent) : this.stop()),
      this.interval,
    );
    this.series = { value, timer };
    callback(value, sent);
  }

  stop(): void {
    clearInterval(this.series?.timer);
    this.series = undefined;
  }
}
