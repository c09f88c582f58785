import {type History, withNewest} from '@library/shared/search';
import {store} from '../../store';
import {dataListPageActions} from '../../store/rankingSearch';

const LIMIT = 10;

const now = () => store.getState().DataListPage.customerSearchHistory;
function change(next: readonly string[]) {
  store.dispatch(dataListPageActions.updateCustomerSearchHistory(next));
  return Promise.resolve(next);
}

/** The searches for companies and customers: they last as long as the app runs. */
export const searchHistory: History<string> = {
  read: () => Promise.resolve(now()),
  add: keyword => change(withNewest(now(), keyword, LIMIT)),
  remove: keyword => change(now().filter(other => other !== keyword)),
  clear: async () => void (await change([])),
  subscribe(listen) {
    let last = now();
    return store.subscribe(() => {
      if (now() === last) return;
      last = now();
      listen(last);
    });
  },
};
