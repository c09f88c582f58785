import {hostServices} from '../hostServices';

/**
 * A page's callbacks, which a link that opens it cannot give: there is a text instead, or nothing. No trouble of whoever
 * gave them undoes what was done on the page.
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
