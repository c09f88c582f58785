/**
 * Repeats a failed request once, because connections sometimes break, unless `isFinal` says that it would fail again.
 */
export const askTwice = <Answer>(ask: () => Promise<Answer>, isFinal: (error: unknown) => boolean) =>
  ask().catch((error: unknown) => {
    if (isFinal(error)) throw error;
    return ask();
  });
