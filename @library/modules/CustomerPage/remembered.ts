import {appStorage} from '@library/common/session';
import {onUserReset} from '@library/core/userReset';
import {type CustomerTabKey, ECustomerTypeEnum, readTabKey} from './tabs';

const CUSTOMER_PAGE_TAB_CACHE_KEY = 'CUSTOMER_LIST_PAGE_TAB_CACHE_KEY';
const QUICK_CHANGES = 200;

let tab: CustomerTabKey = ECustomerTypeEnum.company;
let isRestored = false;
let writing: ReturnType<typeof setTimeout> | undefined;

/** The tab that was open when the user last left the list of customers. */
export const rememberedTab = {
  get: () => tab,
  isRestored: () => isRestored,

  async restore(): Promise<CustomerTabKey> {
    const stored = await appStorage.getItem(CUSTOMER_PAGE_TAB_CACHE_KEY).catch(error => {
      console.log('CustomerListPage load cache error', error);
      return null;
    });
    tab = readTabKey(stored) ?? ECustomerTypeEnum.company;
    isRestored = true;
    return tab;
  },

  set(next: CustomerTabKey) {
    if (next === tab) return;
    tab = next;
    clearTimeout(writing);
    writing = setTimeout(() => {
      appStorage
        .setItem(CUSTOMER_PAGE_TAB_CACHE_KEY, String(next))
        .catch(error => console.log('CustomerListPage save cache error', error));
    }, QUICK_CHANGES);
  },
};

onUserReset(() => {
  clearTimeout(writing);
  tab = ECustomerTypeEnum.company;
  isRestored = false;
});
