let depth = 0;

/**
 * Marks requests that the app sends by itself, not at the user's wish: their failures show no toast, and missing rights
 * don't open the host's page. This holds for the requests that `work` sends at once; for those after an `await` see
 * `rememberAsking`.
 */
export function byItself<Result>(work: () => Result): Result {
  depth += 1;
  try {
    return work();
  } finally {
    depth -= 1;
  }
}

export const runsByItself = () => depth > 0;

/**
 * Remembers whether the present work runs by itself, for requests after an `await`: `const asBefore =
 * rememberAsking()`, and later `asBefore(() => …)`.
 */
export const rememberAsking = (): typeof byItself => (runsByItself() ? byItself : work => work());
