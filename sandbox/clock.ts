export type Clock = {now(): number; /** What it is ahead of the machine's own clock. */ offset: number};

/** The day on which the sample company has something going on everywhere. */
const SAMPLE_START = '2024-05-15T15:35:00+08:00';

/** The time of the company, which runs on from a given moment; from "" it is the machine's own. */
export function startClock(start = SAMPLE_START): Clock {
  const offset = start ? Date.parse(start) - Date.now() : 0;
  if (Number.isNaN(offset)) throw new Error(`"${start}" is no time; write it like ${SAMPLE_START}`);
  return {offset, now: () => Date.now() + offset};
}
