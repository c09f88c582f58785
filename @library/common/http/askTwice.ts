/** A connection that breaks once costs nobody anything. What can't end otherwise isn't asked again. */
export const askTwice = <Answer>(ask: () => Promise<Answer>, isFinal: (error: unknown) => boolean) =>
  ask().catch((error: unknown) => {
    if (isFinal(error)) throw error;
    return ask();
  });
