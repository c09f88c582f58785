import {latest} from '../latest';
import {onUserReset} from '../userReset';

/**
 * A load whose answer an app keeps in its store, beside the slice that it fills:
 *
 *     export const loadCustomer = keepLatest(crmApi.customer, customer => store.dispatch(actions.loaded(customer)));
 *
 * Every caller gets the answer or the failure to his own call; only that of the newest call is kept, and none that
 * is still on its way when the user signs out.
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
