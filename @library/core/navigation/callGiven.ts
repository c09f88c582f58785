/** A page's callbacks, which a link that opens it cannot give: there is a text instead, or nothing. */
export function callGiven<Args extends unknown[]>(
  callback: ((...args: Args) => void) | undefined,
  ...args: Args
) {
  if (typeof callback === 'function') callback(...args);
}
