import {hostServices} from '../hostServices';

/**
 * Calls a callback from a page's parameters. A link that opens the page can't bring one: there may be a text instead,
 * or nothing. If the callback fails, that is reported, and the page goes on.
 */
export function callGiven<Args extends unknown[]>(
  callback: ((...args: Args) => void) | undefined,
  ...args: Args
) {
  if (typeof callback !== 'function') return;
  try {
    callback(...args);
  } catch (error) {
    hostServices.reportError(error, {position: 'PageCallback'});
  }
}
