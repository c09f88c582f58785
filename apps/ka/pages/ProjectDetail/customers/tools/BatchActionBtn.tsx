/*
 * Shows a bar with one button that opens the batch enrolment page, and renders nothing when
 * enrolment isn't possible. The project context decides on visibility, while the props supply the
 * filter, the figures and the table's refresh function that travel along as route parameters.
 */
import {usePageNavigation} from '@library/core/navigation';
import {StyleSheet} from 'react-native';
import {Button, type Theme, useTheme, View} from 'vantel';
import {CUSTOMER_STATISTICS_DIMENSION_VAL, ISSUE_STATUS} from '../../../../projects/constants';
import type {CustomerFilterValue} from '../../../../projects/model/customerFilter';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import {useProjectDetail} from '../../../../projects/model/ProjectDetailContext';

type BatchActionBtnProps = {
  filterValue: CustomerFilterValue;
  /** The figures for the kind of customers that the project counts. */
  indexList: readonly ProjectIndexItem[];
  refreshTable: () => void;
};

/** Leads to the page where many accounts enrol at once, as long as they can. */
export function BatchActionBtn({filterValue, indexList, refreshTable}: BatchActionBtnProps) {
  const looks = useTheme(barLooks);
  const {navigateNext} = usePageNavigation<'ka'>();
  const {detailInfo, enrollIssue} = useProjectDetail();
  const {customerItemType} = detailInfo;
  // A project without an enrolment task fails the first test too, as its status is undefined. The
  // hooks stand above this return because React needs them called in the same order in each
  // render.
  if (
    enrollIssue?.status !== ISSUE_STATUS.DOING ||
    customerItemType !== CUSTOMER_STATISTICS_DIMENSION_VAL.ACCOUNT
  ) {
    return null;
  }
  const {assignedTaskId} = enrollIssue;
  // `customerItemType` comes after the spread, so the project's own kind replaces the one in the
  // filter. `refreshTable` goes along so that the opened page can reload this table.
  const params = {
    initialFilterVal: {...filterValue, customerItemType},
    projectDetail: detailInfo,
    selectIndexList: indexList,
    assignedTaskId,
    refreshTable,
  };
  return (
    <View style={looks.bar}>
      <Button title="批量操作" onPress={() => navigateNext({routeName: 'BatchEnroll', params})} />
    </View>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      justifyContent: 'center',
      height: 52,
      paddingHorizontal: 12,
      backgroundColor: theme.color_bg_white,
    },
  });
