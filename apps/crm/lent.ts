import {lazyPage} from '@library/core/navigation';
import type {LentComponents} from '@library/shared/microApp';

/** The components for the host's customer pages. They are shown without the app's `Gate`. */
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
