import {lazyPage} from '@library/core/navigation';
import type {LentComponents} from '@library/shared/microApp';

/** What the host's customer pages show of the app. It stands outside of the app's gate. */
export const lent: LentComponents = {
  CustomerListPage: {
    CUSTOMER_LIST_PAGE_CRM_CUSTOMER_LIST: lazyPage(
      async () => (await import('./pages/CustomerList/LentCustomerList')).LentCustomerList,
    ),
    CUSTOMER_SEARCH_PAGE_CRM_CUSTOMER_LIST: lazyPage(
      async () => (await import('./pages/CustomerSearch/CustomerSearchList')).CustomerSearchList,
    ),
  },
};
