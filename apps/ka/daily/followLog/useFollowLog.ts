import type {Id} from '@library/core/id';
import {usePagedRows} from '@library/shared/data';
import {call, tellFailure} from '@library/shared/http';
import type {FetchPageResult} from 'vantel/inner';
import {dailyReportApi} from '../api';
import {useReportChanges} from '../changes';
import {cursorAfter} from '../list/model';
import type {ProjectFollowCard} from './model';

type Cards = FetchPageResult<ProjectFollowCard> & {reportIds: ReadonlySet<Id>};

/**
 * The cards about a project in a department's reports. The back end counts reports, which can have several cards each.
 */
export function useFollowLog(deptId: Id | undefined, projectId: Id | undefined) {
  return usePagedRows<ProjectFollowCard, Cards>({
    trigger: [deptId, projectId],
    skip: !deptId || !projectId,
    // The user may have written, changed or deleted a report on a page above.
    refresh: useReportChanges(),
    async request({limit, before, previous}) {
      const last = before.at(-1);
      const data = await call(dailyReportApi.getProjectCardList, {
        dept_id: deptId,
        project_id: projectId,
        cursor: last ? cursorAfter({reportId: last.report_id, reportDate: last.report_date}) : '',
        limit,
      });
      const rows = data?.items ?? [];
      const reportIds = new Set([...(previous?.reportIds ?? []), ...rows.map(row => row.report_id)]);
      return {data: rows, reportIds, hasMore: rows.length > 0 && reportIds.size < (data?.total_count ?? 0)};
    },
    onError: tellFailure,
  });
}
