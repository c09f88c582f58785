/**
 * Tells the newest of several calls, as only its answer may change what is shown:
 *
 *     const isLatest = loads.start();
 *     const rows = await fetchRows(filter);
 *     if (isLatest()) show(rows);
 */
export function latest() {
  let newest = 0;
  return {
    start() {
      newest += 1;
      const mine = newest;
      return () => mine === newest;
    },
    /** Lets the answers of all calls so far count no more. */
    cancel() {
      newest += 1;
    },
  };
}
