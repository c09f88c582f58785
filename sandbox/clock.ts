export type Clock = {
  now(): number;
  /** What it is ahead of the machine's own clock. */
  readonly offset: number;
  /** Begins again at the moment that it began with. */
  restart(): void;
};

/** The day on which the sample company has something going on everywhere. */
const SAMPLE_START = '2024-05-15T15:35:00+08:00';

/** The time of the company, which runs on from a given moment; from "" it is the machine's own. */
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
