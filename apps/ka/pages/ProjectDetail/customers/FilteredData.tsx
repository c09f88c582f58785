import {StyleSheet} from 'react-native';
import {View} from 'vantel';
import {CustomerDataContainer, type CustomerDataContainerProps} from './CustomerDataContainer';
import {CustomerFilterBar, type CustomerFilterBarProps} from './filterBar/CustomerFilterBar';

type FilteredDataProps = Omit<CustomerDataContainerProps, 'deptId'> & {filter: CustomerFilterBarProps};

/** Figures, and above them the filter that they follow. */
export const FilteredData = ({filter, ...data}: FilteredDataProps) => (
  <View style={styles.area}>
    <CustomerFilterBar {...filter} />
    <CustomerDataContainer deptId={filter.value.deptId} {...data} />
  </View>
);

const styles = StyleSheet.create({area: {flex: 1}});
