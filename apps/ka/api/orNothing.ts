/** `undefined` after a failure. The data stand in a record, as a successful answer may have none. */
export const orNothing = <Data>(asked: Promise<Data>): Promise<{data: Data} | undefined> =>
  asked.then(data => ({data})).catch(() => undefined);
