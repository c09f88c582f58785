import type {PagedRows} from '@library/shared/data';
import type {ReactNode} from 'react';
import {RefreshList} from 'vantel';
import type {CrmCustomerItem} from '../../api/customers';
import {listFooter} from '../listFooter';
import {CustomerListItem} from './CustomerListItem';
import {useOpenCustomer} from './useCustomerRows';

export type CustomerRowsProps = Pick<PagedRows<CrmCustomerItem, unknown>, 'paging'> & {header?: ReactNode};

const NoSeparator = () => null;

/** A list of customers. A press on a row opens the customer's page. */
export function CustomerRows({paging, header}: CustomerRowsProps) {
  const open = useOpenCustomer();
  return (
    <RefreshList
      paging={paging}
      keyExtractor={({customer_id}, at) => String(customer_id ?? at)}
      renderItem={item => <CustomerListItem item={item} onPress={open} />}
      renderItemSeparator={NoSeparator}
      renderHeader={() => header}
      renderFooter={listFooter}
      keyboardShouldPersistTaps="handled"
    />
  );
}
