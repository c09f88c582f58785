/**
 * Calls again and again until a result passes the test, and answers with that; null when time is up. Nothing uses it
 * yet.
 */
export async function pollingToDo<Result>(
  ask: () => Result | Promise<Result>,
  isEnough: (result: Result) => boolean,
  interval: number,
  timeout: number,
  immediate = true,
): Promise<Result | null> {
  const first = immediate ? ask() : undefined;
  return new Promise(resolve => {
    const end = (result: Result | null) => {
      clearInterval(ticks);
      clearTimeout(limit);
      resolve(result);
    };
    const look = async (asked: Result | Promise<Result>) => {
      const result = await asked;
      if (isEnough(result)) end(result);
    };
    const ticks = setInterval(() => {
      // A call that fails is as good as one that found nothing.
      void (async () => look(ask()))().catch(() => {});
    }, interval);
    const limit = setTimeout(() => end(null), timeout);
    if (immediate) void look(first as Result).catch(() => {});
  });
}
