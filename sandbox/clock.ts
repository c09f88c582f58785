export type Clock = {now(): number; /** What it is ahead of the machine's own clock. */ offset: number};

/** The time of the company: the machine's, or one that starts at a given moment and runs on. */
export function startClock(start?: string): Clock {
  const offset = start ? Date.parse(start) - Date.now() : 0;
  if (Number.isNaN(offset)) throw new Error(`"${start}" is no time; write it like 2024-05-15T15:35:00+08:00`);
  return {offset, now: () => Date.now() + offset};
}
