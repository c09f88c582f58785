const LONGEST_WAIT = 10_000;

/** Fails when the work takes longer than anybody waits. */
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

/** Shows that something takes its time, once it does. */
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
