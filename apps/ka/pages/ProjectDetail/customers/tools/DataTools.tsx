import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {DISPLAY_CUSTOMER_TYPE} from '../../../../projects/constants';
import type {CustomerFilterValue, SetCustomerFilter} from '../../../../projects/model/customerFilter';
import type {ProjectDetailInfo} from '../../../../projects/record';
import {EnrollTabs} from './EnrollTabs';

type Sprint = Pick<ProjectDetailInfo, 'componentId' | 'quintarActivityId'>;

/** Whether accounts have a progress towards rewards that can be looked up. */
const hasSprint = ({componentId, quintarActivityId}: Sprint) => !!componentId && !!quintarActivityId;

export type EnrolmentFilter = {
  detailInfo: ProjectDetailInfo;
  /** Shows tabs for customers who have enrolled, and for the others. */
  hasEnrollTabs: boolean;
  filterValue: CustomerFilterValue;
  setFilterValue: SetCustomerFilter;
};

export const showsSprints = ({detailInfo, hasEnrollTabs, filterValue}: EnrolmentFilter) =>
  hasSprint(detailInfo) && hasEnrollTabs && filterValue.displayCustomerType === DISPLAY_CUSTOMER_TYPE.ENROLL;

/** Stands above all figures that follow the filter, and says whose they are. */
export function DataTools({
  detailInfo,
  hasEnrollTabs,
  filterValue,
  setFilterValue,
  children,
}: EnrolmentFilter & {children: ReactNode}) {
  if (!hasEnrollTabs && !children) return null;
  return (
    <View style={styles.tools}>
      {hasEnrollTabs && (
        <EnrollTabs
          value={filterValue.displayCustomerType}
          setFilterValue={setFilterValue}
          hasSprint={hasSprint(detailInfo)}
        />
      )}
      <View style={styles.end}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  tools: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: colors.white,
  },
  end: {flexDirection: 'row', alignItems: 'center', gap: 12, marginLeft: 'auto'},
});
