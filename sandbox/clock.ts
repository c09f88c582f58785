export type Clock = {
  now(): number;
  /** The milliseconds by which this clock is ahead of the machine's. */
  readonly offset: number;
  /** Sets the clock back to its start. */
  restart(): void;
};

/** A day on which every part of the sample company has something to show. */
const SAMPLE_START = '2024-05-15T15:35:00+08:00';

/** A clock that runs on from the time `start`; with "" it shows the machine's time. */
export function startClock(start = SAMPLE_START): Clock {
  if (start && Number.isNaN(Date.parse(start)))
    throw new Error(`"${start}" is no time; write it like ${SAMPLE_START}`);
  let offset = 0;
  const restart = () => void (offset = start ? Date.parse(start) - Date.now() : 0);
  restart();
  return {
    now: () => Date.now() + offset,
    get offset() {
      return offset;
    },
    restart,
  };
}
