import {useOpenPage} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {usePagedRows} from '@library/shared/data';
import {call, listOf} from '@library/shared/http';
import {useCallback} from 'react';
import {useCustomerChanges} from '../../api/changes';
import {type CrmCustomerItem, customerApi, type CustomerQuery} from '../../api/customers';

type Query = Omit<CustomerQuery, 'page' | 'page_size'>;

/**
 * The user's customers that match. `queryOf` runs for each request, because "the last week" means other days tomorrow.
 */
export const useCustomerRows = <Asked>(asked: Asked, queryOf: (asked: Asked) => Query) =>
  usePagedRows<CrmCustomerItem>({
    async request({page, limit}) {
      const answer = await call(customerApi.getCustomerList, {...queryOf(asked), page, page_size: limit});
      return {items: listOf<CrmCustomerItem>(answer?.items), total: answer?.total_count ?? 0};
    },
    trigger: [asked, useToday()],
    refresh: useCustomerChanges(),
  });

/** Opens a customer's page, also from a list that stands on a page of the host. */
export function useOpenCustomer() {
  const openPage = useOpenPage('crm');
  return useCallback(
    ({customer_id}: CrmCustomerItem) => openPage({routeName: 'CustomerDetail', params: {customer_id}}),
    [openPage],
  );
}
