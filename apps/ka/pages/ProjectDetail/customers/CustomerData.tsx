import {type ReactNode, useRef} from 'react';
import {StyleSheet} from 'react-native';
import {colors, View} from 'vantel';
import {DISPLAY_CUSTOMER_TYPE} from '../../../projects/constants';
import type {CustomerFilterValue, SetCustomerFilter} from '../../../projects/model/customerFilter';
import type {ProjectIndexItem} from '../../../projects/model/indexes';
import {useProjectDetail} from '../../../projects/model/ProjectDetailContext';
import type {DataNote} from './columns/incentiveColumns';
import {SidewaysTable} from './SidewaysTable';
import {CustomerDataTable, type CustomerTableHandle} from './table/CustomerDataTable';
import {BatchActionBtn} from './tools/BatchActionBtn';
import {EnrollTabs} from './tools/EnrollTabs';

type CustomerDataProps = {
  filterValue: CustomerFilterValue;
  setFilterValue: SetCustomerFilter;
  indexList: readonly ProjectIndexItem[];
  /** The figures of the kind of customers that the project itself is for. */
  ownIndexList: readonly ProjectIndexItem[];
  hasEnrollTabs: boolean;
  /** Opens what is said of the figures. */
  notes: ReactNode;
  onNotes: (notes: readonly DataNote[]) => void;
};

/** The customers of a project, one by one. */
export function CustomerData({
  filterValue,
  setFilterValue,
  indexList,
  ownIndexList,
  hasEnrollTabs,
  notes,
  onNotes,
}: CustomerDataProps) {
  const {componentId, quintarActivityId} = useProjectDetail().detailInfo;
  const table = useRef<CustomerTableHandle>(null);
  const {displayCustomerType} = filterValue;
  const hasSprint = !!componentId && !!quintarActivityId;
  const shown = {
    selectIndexList: indexList,
    showSprintProcessBtn: hasSprint && hasEnrollTabs && displayCustomerType === DISPLAY_CUSTOMER_TYPE.ENROLL,
  };
  return (
    <>
      <View style={styles.tools}>
        {hasEnrollTabs && <EnrollTabs value={displayCustomerType} {...{setFilterValue, hasSprint}} />}
        <View style={styles.end}>
          {notes}
          <SidewaysTable {...shown} />
        </View>
      </View>
      <CustomerDataTable ref={table} {...shown} setIncentiveQuestionMarkList={onNotes} />
      <BatchActionBtn
        filterValue={filterValue}
        indexList={ownIndexList}
        refreshTable={() => table.current?.refreshTable()}
      />
    </>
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
