/** Counts clicks that follow each other quickly. */
export class ClickCounter {
  private count = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly max: number,
    private readonly limitTime = 2000,
  ) {}

  /** True if enough clicks have come in time. */
  click(): boolean {
    if (this.count === 0) {
      clearTimeout(this.timer);
      this.timer = setTimeout(() => {
        this.count = 0;
      }, this.limitTime);
    }
    this.count += 1;
    return this.count >= this.max;
  }
}
