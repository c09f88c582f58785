let depth = 0;

/**
 * For what the app asks by itself, without the user's doing: a failure shows no toast then, and a lack of rights opens no page. It holds for all that
 * the work asks at once; what it asks after an answer goes through `asBefore`.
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

/** Remembers who has asked for the present work: `const asBefore = rememberAsking()`, and later `asBefore(() => …)`. */
export const rememberAsking = (): typeof byItself => (runsByItself() ? byItself : work => work());
