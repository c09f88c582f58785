/** Work whose result all share. After a failure the next one who asks has it done again. */
export function once<Value>(work: () => Promise<Value>) {
  let asked: Promise<Value> | undefined;
  return {
    get: () =>
      (asked ??= work().catch(error => {
        asked = undefined;
        throw error;
      })),
    /** Whatever there is by now, without asking for it. */
    known: async () => asked,
  };
}
