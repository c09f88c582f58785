import {latest} from '../latest';
import {onUserReset} from '../userReset';

/**
 * A load whose answer goes into an app's store:
 *
 *     export const loadCustomer = keepLatest(crmApi.customer, customer => store.dispatch(actions.loaded(customer)));
 *
 * Each caller gets the answer to his own call. Only that of the newest call is stored, and none that comes after the
 * user has signed out.
 */
export function keepLatest<Args extends unknown[], Data>(
  load: (...args: Args) => Promise<Data>,
  keep: (data: Data, ...args: Args) => void,
) {
  const loads = latest();
  onUserReset(loads.cancel);
  return async (...args: Args): Promise<Data> => {
    const isLatest = loads.start();
    const data = await load(...args);
    if (isLatest()) keep(data, ...args);
    return data;
  };
}
