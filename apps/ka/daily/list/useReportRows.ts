import {useCursorRows} from '@library/shared/data';
import {sameContent} from 'vantel/inner';
import {dailyReportApi} from '../api';
import {useDailyReportContext} from './DailyReportContext';
import {cursorAfter, type DailyReportListItem, type ReportListQuery} from './model';

type ReportRowsOptions = {
  /** Another value loads the list again, though the same is asked for. */
  refresh?: unknown;
  /** Another value asks once more, while the rows stay. */
  changes?: unknown;
  /** Now there is nothing to ask for. */
  skip?: boolean;
  /** The rows are asked for once more: time for what stands beside them. */
  onRefresh?: () => void;
};

const noRows: readonly DailyReportListItem[] = [];

/** The reports that a query finds, kept under a key for the next time that the same is asked for. */
export function useReportRows(
  listKey: string,
  query: ReportListQuery,
  {refresh, changes, skip, onRefresh}: ReportRowsOptions = {},
) {
  const {reportFactory, updateReportFactory} = useDailyReportContext();
  const held = reportFactory[listKey];
  return useCursorRows<DailyReportListItem>({
    trigger: [query, refresh],
    refresh: changes,
    skip,
    onRefresh,
    held: {
      rows: held && sameContent(held.query, query) ? held.rows : noRows,
      keep: rows => updateReportFactory(listKey, {query, rows}),
    },
    cursorOf: cursorAfter,
    async request(page) {
      const {data} = await dailyReportApi.getDailyReportList({...query, ...page});
      if (!data) throw new Error('No list of reports');
      return {items: data.items, total: data.totalCount};
    },
  });
}
