/*
 * Loads the customers for the page's filter and derives the table's columns from the filter, the
 * project and, for an incentive activity, the rows themselves. The filter and the day trigger the
 * paged list; its rows yield the metrics, these yield the index columns, and `getColumns` sets
 * those among the rest. The list owns the sort order, which is written back onto the columns at
 * the end. The notes of the metric columns go to the caller through
 * `setIncentiveQuestionMarkList`.
 */
import {useToday} from '@library/core/today';
import {usePagedRows} from '@library/shared/data';
import {call, failureText} from '@library/shared/http';
import {useEffect, useMemo, useRef, useState} from 'react';
import {usePlanningContext} from '../../../../app/PlanningContext';
import {LandscapeToast} from '../../../../components/landscape';
import {projectApi} from '../../../../projects/api';
import {
  CUSTOMER_STATISTICS_DIMENSION_VAL,
  INDEX_FORMAT_TYPE,
  PROJECT_CATEGORY,
} from '../../../../projects/constants';
import type {IncentiveMetric, ProjectCustomerRow} from '../../../../projects/model/customerRow';
import type {ProjectIndexItem} from '../../../../projects/model/indexes';
import {useProjectDetail} from '../../../../projects/model/ProjectDetailContext';
import {settings} from '../../../../settings';
import {type CustomerColumn, textColumn} from '../columns/cells';
import {type ColumnsProps, getColumns} from '../columns/columns';
import {type DataNote, getMetricColumns, notesOf} from '../columns/incentiveColumns';
import {getIndexColumns, writeFigure} from '../columns/indexColumns';

/** In milliseconds: a filter is often changed several times in a row. */
const SETTLING = 100;

type CustomerTableOptions = Pick<ColumnsProps, 'openCompany' | 'openGroup' | 'share'> & {
  selectIndexList: readonly ProjectIndexItem[];
  landSpaceScreen: boolean;
  showSprintProcessBtn: boolean;
  setIncentiveQuestionMarkList: ((notes: readonly DataNote[]) => void) | undefined;
};

/**
 * Shared so that "no metrics" keeps one identity. A fresh array in each render would differ from
 * the state every time, and the update during rendering would never come to rest.
 */
const noMetrics: readonly IncentiveMetric[] = [];

const REWARD = 'quintarActivityAccountReachRewardAmount';

/**
 * The amount is no field of the row: it is looked up by key in `extraIndexItemList`, and a row
 * without that entry passes undefined to `writeFigure`.
 */
const rewardColumn = () =>
  textColumn({title: '账户达成激励金额', key: REWARD, width: 120}, (_value, {extraIndexItemList}) =>
    writeFigure(extraIndexItemList?.find(({key}) => key === REWARD)?.value, INDEX_FORMAT_TYPE.MONEY),
  );

/** The customers that the page's filter finds, and the columns of their table. */
export function useCustomerTable({
  selectIndexList,
  landSpaceScreen,
  showSprintProcessBtn,
  setIncentiveQuestionMarkList,
  openCompany,
  openGroup,
  share,
}: CustomerTableOptions) {
  const {detailInfo, searchFilter, doingFormIssue} = useProjectDetail();
  const {planningEnums} = usePlanningContext();
  const {id: projectId, name: projectName, category} = detailInfo;
  const {customerItemType, displayCustomerType} = searchFilter;
  const isIncentive = category === PROJECT_CATEGORY.INCENTIVE;

  const lastWish = useRef<symbol>(undefined);
  const list = usePagedRows<ProjectCustomerRow>({
    trigger: [searchFilter, useToday()],
    skip: !searchFilter.departmentId,
    async request({page, limit, sort}) {
      // Each request leaves its own symbol and goes on only if that is still the latest after the
      // wait. With requests at 0, 40 and 80 ms, the first two wake at 100 and 140 ms, find the
      // third's symbol and give up; the third calls the server at 180 ms.
      const wish = (lastWish.current = Symbol('request'));
      await new Promise(resolve => setTimeout(resolve, SETTLING));
      if (lastWish.current !== wish) return undefined;
      const {getIncentiveCustomerList, getCustomerListBaseProject} = projectApi;
      return call(isIncentive ? getIncentiveCustomerList : getCustomerListBaseProject, {
        pageNumber: page,
        pageSize: limit,
        filter: searchFilter,
        ...(sort && {orderBy: {orderByField: sort.key, order: settings.customerOrders[sort.order]}}),
      });
    },
    onError: error => LandscapeToast.error(failureText(error), landSpaceScreen),
  });
  const {phase, rows, sort, sortBy} = list;

  // An incentive activity's rows bring their own columns, which stay while other rows are loaded.
  const [metrics, keepMetrics] = useState(noMetrics);
  // The first row with a filled metric list sets the columns for the whole table, so rows without
  // metrics at the top do no harm.
  const measured = rows.find(({metricDataList}) => metricDataList?.length);
  // Only a finished load may change the metrics. If it brought none, the columns go; in any other
  // phase the previous ones stay.
  const newest = phase === 'ready' && isIncentive ? (measured?.metricDataList ?? noMetrics) : metrics;
  // Setting state while rendering makes React render again at once, before the old columns are
  // shown. The comparison ends this, as `newest` equals `metrics` in the next pass.
  if (newest !== metrics) keepMetrics(newest);
  useEffect(() => setIncentiveQuestionMarkList?.(notesOf(metrics)), [metrics, setIncentiveQuestionMarkList]);

  // The reward column needs all three: a stimulate project, rows that are accounts, and at least
  // one running form task.
  const isRewarded =
    category === PROJECT_CATEGORY.STIMULATE &&
    customerItemType === CUSTOMER_STATISTICS_DIMENSION_VAL.ACCOUNT &&
    doingFormIssue.length > 0;
  // `metrics` must be the kept state and not the current rows, or the columns would be rebuilt
  // empty during each load.
  const indexColumns = useMemo((): readonly CustomerColumn[] => {
    if (isIncentive) return getMetricColumns(metrics);
    const shown = {selectIndexList, displayCustomerItemType: displayCustomerType};
    return [...(isRewarded ? [rewardColumn()] : []), ...getIndexColumns(shown, landSpaceScreen)];
  }, [isIncentive, metrics, isRewarded, selectIndexList, displayCustomerType, landSpaceScreen]);

  const tableColumns = useMemo(
    () =>
      getColumns({
        customerItemType,
        indexColumns,
        category,
        planningEnums,
        projectId,
        projectName,
        landSpaceScreen,
        showSprintProcessBtn,
        openCompany,
        openGroup,
        share,
      }),
    [
      customerItemType,
      indexColumns,
      category,
      planningEnums,
      projectId,
      projectName,
      landSpaceScreen,
      showSprintProcessBtn,
      openCompany,
      openGroup,
      share,
    ],
  );

  // If the sorted column is gone, the user could neither see nor end its order.
  if (sort && !tableColumns.some(({key}) => key === sort.key)) sortBy(undefined);

  // The list knows the order: the table forgets its own mark whenever it is replaced for a moment.
  const columns = useMemo(
    () =>
      tableColumns.map((column): CustomerColumn => {
        // Columns other than the sorted one get an empty order, and the spread of an empty string
        // adds no `defaultSortOrder` to them.
        const order = column.key === sort?.key ? sort.order : '';
        return {...column, sortOrder: order, ...(order && {defaultSortOrder: order})};
      }),
    [tableColumns, sort],
  );
  return {list, tableColumns: columns};
}
