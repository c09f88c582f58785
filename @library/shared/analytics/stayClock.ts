export type StayClockOptions = {
  /** Gets the seconds since the start or since its last call. */
  onStay: (seconds: number) => void;
  /** Milliseconds after which `onStay` is also called while the clock runs. */
  every?: number;
  /** Seconds below which a stay isn't reported. */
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
