/**
 * What a path has after the part that a row of `paths` names: nothing, a query, or anything if the row ends with "*".
 * Gives `undefined` if the row names another path.
 */
export function restOf(path: string, row: string): string | undefined {
  const start = row.replace(/\*$/, '');
  const rest = path.slice(start.length);
  return path.startsWith(start) && (start !== row || /^([?&]|$)/.test(rest)) ? rest : undefined;
}

/** Whether a row's other side is a path. Without a slash it would change the host, which gets the session. */
export const isPath = (path: unknown): path is string => typeof path === 'string' && /^[/?]/.test(path);

/** Tells an administrator of a row whose other side isn't one. */
export const noPath = (row: string) => `"paths" needs a path that begins with a slash for "${row}"`;
