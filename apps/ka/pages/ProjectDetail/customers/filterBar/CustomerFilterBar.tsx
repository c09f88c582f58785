import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {PROJECT_CATEGORY} from '../../../../projects/constants';
import {projectDetailEvents} from '../../../../projects/events';
import type {CustomerFilterValue, SetCustomerFilter} from '../../../../projects/model/customerFilter';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import {CustomerItemTypeFilter} from './CustomerItemTypeFilter';
import {DateFilter} from './DateFilter';
import {DeptFilter} from './DeptFilter';
import {MoreFilter} from './MoreFilter';

export type CustomerFilterBarProps = {
  value: CustomerFilterValue;
  onValueChange: SetCustomerFilter;
  /** The page of the tab bar that is open, a `TABS` key. */
  activeTab?: string;
  /** The granularity in which the project itself counts its customers. */
  projectRelateCustomerItemType: number | undefined;
  showCustomerItemType?: boolean;
  indexList: readonly ProjectIndexItem[];
  /** Another bar with the same filter covers this one. */
  isCovered?: boolean;
};

/** Chooses the department, the days and the granularity of the shown customers. */
export function CustomerFilterBar({
  value,
  onValueChange,
  activeTab = '',
  projectRelateCustomerItemType,
  showCustomerItemType = true,
  indexList,
  isCovered = false,
}: CustomerFilterBarProps) {
  const looks = useTheme(barLooks);
  const {category, activityType} = value;
  const change = (kind: string) => (fields: Partial<CustomerFilterValue>) => {
    onValueChange(previous => ({...previous, ...fields}));
    projectDetailEvents.collectFilterCk(activeTab, kind);
  };
  const changeDept = change('dept');
  const changeDate = change('date');
  const changeGranularity = change('customerDimension');
  return (
    <View style={looks.bar}>
      <DeptFilter
        // Another granularity may have fewer filters. Only a new text takes the room that they leave.
        key={value.customerItemType}
        deptId={value.deptId}
        onDeptChange={deptId => changeDept({deptId})}
      />
      {category !== PROJECT_CATEGORY.INCENTIVE && (
        <DateFilter date={value.date} onDateChange={date => changeDate({date})} />
      )}
      {showCustomerItemType && (
        <CustomerItemTypeFilter
          value={value.customerItemType}
          customerItemType={projectRelateCustomerItemType}
          category={category}
          onDimensionChange={customerItemType => changeGranularity({customerItemType})}
        />
      )}
      {category !== PROJECT_CATEGORY.CULTIVATE && (
        <MoreFilter {...{value, indexList, category, activityType, isCovered}} onConfirm={change('more')} />
      )}
    </View>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: 12,
      backgroundColor: theme.color_bg_white,
    },
  });
