import type {PageParams} from '@library/core/navigation';
import {listOf} from '@library/shared/http';
import {LoadingStatus, Placeholder} from 'vantel';
import {COMMON_SEARCH_KEY} from '../../app/SearchContext';
import {dailyGateway} from '../api';
import {reportListEvents} from './events';
import {cursorAfter, type DailyReportListItem, type FoundReport} from './model';
import {ReportSummaryCard} from './ReportSummaryCard';

const rowOf = (found: FoundReport): DailyReportListItem => ({
  readStatus: found.read_status,
  reportId: found.report_id,
  reportDate: found.report_date,
  creatorId: found.creator_id,
  creatorName: found.creator_name,
  createTime: found.create_time,
  deptName: found.department_name,
  summary: found.summary,
});

/** The search page, set up for daily reports. */
export const reportSearch: PageParams<'ka', 'CommonSearch'> = {
  searchNoticeText: '搜索员工 | 客户 | 商机 | 内容',
  searchKey: COMMON_SEARCH_KEY.DAILY,
  searchApi: dailyGateway.searchDailyReport,
  onBeforeRequest: ({page, limit, keyword, prevDataSource}) => ({
    cursor: page === 1 ? '' : cursorAfter(prevDataSource.at(-1)),
    limit,
    keyword,
  }),
  onRequestSuccess(answer) {
    const {items, total = 0, search_by: searchBy} = answer?.data ?? {};
    const found = listOf<FoundReport>(items);
    if (found.length > 0 && searchBy !== undefined) reportListEvents.collectDailyReportSearch(searchBy);
    return {items: found.map(rowOf), total};
  },
  refreshListProps: {
    renderPlaceholder: (status: LoadingStatus) =>
      status === LoadingStatus.AllLoaded && <Placeholder title="未搜索到相关结果，请再精确一点哦" />,
    renderItem: (report: DailyReportListItem) => <ReportSummaryCard dailyReportInfo={report} />,
    keyExtractor: ({reportId}: DailyReportListItem) => String(reportId),
  },
};
