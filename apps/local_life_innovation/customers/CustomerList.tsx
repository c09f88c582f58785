import {usePagedRows} from '@library/shared/data';
import {FilterBar, type FilterCollections} from '@library/shared/filters';
import {clearOfFeedback} from '@library/shared/localLife';
import type {ReactElement, RefObject} from 'react';
import {StyleSheet, View} from 'react-native';
import {RefreshList} from 'vantel';
import type {CustomerQuery, getCustomerCooperateList, LocalCustomerItem} from '../api/customers';
import {customerChanged, useCustomerChanges} from '../changes';

/** What a row tells the list that it stands in. */
export type ListReference = RefObject<{
  onManualRefresh: () => void;
  /** The row has found its customer changed, and shows him as he is now. */
  onRowChanged?: () => void;
}>;

// Whichever list is there by then: the one that the user began in may have gone meanwhile.
const anyList: ListReference = {current: {onManualRefresh: customerChanged}};

export type CustomerListProps = {
  filters: FilterCollections;
  /** What the filters ask for. */
  query: CustomerQuery;
  fetch: typeof getCustomerCooperateList;
  renderRow: (customer: LocalCustomerItem, list: ListReference) => ReactElement;
};

export function CustomerList({filters, query, fetch, renderRow}: CustomerListProps) {
  const {paging, rows} = usePagedRows<LocalCustomerItem>({
    request: ({page, limit}) => fetch({...query, pageNumber: page, pageSize: limit}),
    trigger: [query, useCustomerChanges()],
    limit: 30,
  });
  return (
    <View style={styles.page}>
      <FilterBar collections={filters} />
      <RefreshList
        paging={paging}
        contentStyle={[styles.rows, rows.length > 0 && clearOfFeedback]}
        renderItemSeparator={Gap}
        keyExtractor={({localCustomerId}) => String(localCustomerId)}
        renderItem={customer => renderRow(customer, anyList)}
      />
    </View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({page: {flex: 1}, rows: {padding: 12}, gap: {height: 12}});
