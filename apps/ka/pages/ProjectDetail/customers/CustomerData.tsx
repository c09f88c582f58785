import {StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import type {CustomerFilterValue, SetCustomerFilter} from '../../../projects/model/customerFilter';
import type {ProjectIndexItem} from '../../../projects/model/indexes';
import {CustomerDataContainer, type CustomerDataContainerProps} from './CustomerDataContainer';
import {SidewaysTable} from './SidewaysTable';
import {CustomerDataTable} from './table/CustomerDataTable';

export type CustomerDataProps = Omit<CustomerDataContainerProps, 'children'> & {
  filterValue: CustomerFilterValue;
  setFilterValue: SetCustomerFilter;
  indexList: readonly ProjectIndexItem[];
  /** A `TABS` key. */
  activeTab: string;
};

/** The customers of a project, one by one. */
export const CustomerData = ({indexList, depts, indexLoading, deptId}: CustomerDataProps) => (
  <CustomerDataContainer {...{depts, indexLoading, deptId}}>
    <View style={styles.tools}>
      <SidewaysTable selectIndexList={indexList} />
    </View>
    <CustomerDataTable selectIndexList={indexList} />
  </CustomerDataContainer>
);

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: colors.white,
  },
});
