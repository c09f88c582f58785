import {useToday} from '@library/core/today';
import {usePagedRows} from '@library/shared/data';
import {FilterBar, type FilterCollections} from '@library/shared/filters';
import {clearOfFeedback} from '@library/shared/localLife';
import type {ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import {RefreshList} from 'vantel';
import type {CustomerQuery, getCustomerCooperateList, LocalCustomerItem} from '../api/customers';
import {useCustomerChanges} from '../changes';

export type CustomerListProps = {
  filters: FilterCollections;
  query: CustomerQuery;
  fetch: typeof getCustomerCooperateList;
  renderRow: (customer: LocalCustomerItem) => ReactElement;
};

export function CustomerList({filters, query, fetch, renderRow}: CustomerListProps) {
  const {paging, rows} = usePagedRows<LocalCustomerItem>({
    request: ({page, limit}) => fetch({...query, pageNumber: page, pageSize: limit}),
    // At midnight some customers are lost.
    trigger: [query, useToday()],
    refresh: useCustomerChanges(),
    limit: 30,
  });
  return (
    <View style={styles.page}>
      <FilterBar isEven panelStyle={styles.panel} collections={filters} />
      <RefreshList
        paging={paging}
        contentStyle={[styles.rows, rows.length > 0 && clearOfFeedback]}
        renderItemSeparator={Gap}
        keyExtractor={({localCustomerId}) => String(localCustomerId)}
        renderItem={renderRow}
      />
    </View>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  page: {flex: 1},
  panel: {borderBottomLeftRadius: 8, borderBottomRightRadius: 8},
  rows: {padding: 12},
  gap: {height: 12},
});
