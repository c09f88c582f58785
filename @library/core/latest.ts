/**
 * For a load that its caller waits for: only the newest call may change what is shown.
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
    /** No answer that is still on its way counts any more. */
    cancel() {
      newest += 1;
    },
  };
}
