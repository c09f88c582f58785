import type {LentComponents} from '@library/shared/microApp';

/**
 * What the host's customer pages show of the app: `CUSTOMER_LIST_PAGE_CRM_CUSTOMER_LIST` and
 * `CUSTOMER_SEARCH_PAGE_CRM_CUSTOMER_LIST`. They stand outside of the app's gate.
 */
export const lent: LentComponents = {CustomerListPage: {}};
