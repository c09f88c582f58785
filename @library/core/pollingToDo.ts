/**
 * Repeats a call until its result passes the test, and gives that result; null after the time limit. Nothing uses it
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
      // A failed call counts like one whose result doesn't pass.
      void (async () => look(ask()))().catch(() => {});
    }, interval);
    const limit = setTimeout(() => end(null), timeout);
    if (immediate) void look(first as Result).catch(() => {});
  });
}
