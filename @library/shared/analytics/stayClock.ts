export type StayClockOptions = {
  /** Hears of the time since the start or since it was told last, in seconds. */
  onStay: (seconds: number) => void;
  /** Also tells in between, so often (ms). */
  every?: number;
  /** Shorter stays are not told, in seconds. */
  least?: number;
};

/** Measures how long something is looked at. */
export function stayClock({onStay, every, least = 1}: StayClockOptions) {
  let since: number | undefined;
  let timer: ReturnType<typeof setInterval> | undefined;
  const tell = () => {
    if (since === undefined) return;
    const now = performance.now();
    const seconds = (now - since) / 1000;
    if (seconds < least) return;
    since = now;
    onStay(seconds);
  };
  return {
    start() {
      if (since !== undefined) return;
      since = performance.now();
      if (every) timer = setInterval(tell, every);
    },
    stop() {
      clearInterval(timer);
      tell();
      since = undefined;
    },
  };
}
