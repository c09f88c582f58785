const LONGEST_WAIT = 10_000;

/** Fails if the work takes longer than ten seconds. */
export async function inTime<Value>(work: Promise<Value>): Promise<Value> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('It took too long')), LONGEST_WAIT);
  });
  try {
    return await Promise.race([work, end]);
  } finally {
    clearTimeout(timer);
  }
}

/** Calls `show(true)` if the work takes longer than a moment, and `show(false)` at its end. */
export async function showing<Value>(
  show: (isRunning: boolean) => void,
  work: Promise<Value>,
): Promise<Value> {
  const timer = setTimeout(() => show(true), 100);
  try {
    return await work;
  } finally {
    clearTimeout(timer);
    show(false);
  }
}
