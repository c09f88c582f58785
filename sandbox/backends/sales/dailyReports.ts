import type {ItemList} from '../../../apps/ka/api/gateway';
import type {dailyGateway, dailyReportApi} from '../../../apps/ka/daily/api';
import type {Completion, FoundReport} from '../../../apps/ka/daily/list/model';
import type {
  DailyReportDraft,
  DailyReportRecord,
  LatestDailyReport,
} from '../../../apps/ka/daily/model/types';
import {type Answer, type AnswerTo, type Call, strict} from '../../backend';
import {percent} from '../../world/costs';
import {
  dailyReportsIn,
  draftKey,
  findReport,
  mayRead,
  removeReport,
  reportBook,
  reportOf,
  template,
  writersIn,
} from '../../world/dailyReports';
import {writeTime} from '../../world/dates';
import {departmentPathOf, findPerson} from '../../world/people';
import {detailOf, ownReport, readableReport, readStatusFor, summaryOf} from '../planning/dailyReports';
import {colleague, oneself, seenDepartment} from '../../kinds/business';
import {
  dailyReport,
  levelBelow,
  ownReport as ownReportId,
  reportCursor,
  reportsAfter,
  reportSection,
} from '../../kinds/reports';
import {day, page, since} from '../../kinds/values';
import {checkView} from '../scope';

const read: Answer = call => {
  const report = findReport(call.world, call.body.report_id);
  if (report) readableReport(call, report).readers.add(call.person.id);
  return report ? {} : null;
};

const BY_PERSON = 1;
const BY_CONTENT = 2;

const search = ({world, person, body}: Call): AnswerTo<typeof dailyGateway.searchDailyReport> => {
  const {keyword = '', cursor, limit} = body;
  const readable = dailyReportsIn(world).filter(report => mayRead(world, person, report));
  const ofPerson = readable.filter(({creatorId}) => findPerson(creatorId)?.name === keyword);
  const found =
    ofPerson.length > 0 ? ofPerson : readable.filter(report => summaryOf(report).includes(keyword));
  const rest = reportsAfter(found, cursor);
  return {
    search_by: ofPerson.length > 0 ? BY_PERSON : BY_CONTENT,
    // The number of rows from the cursor on.
    total: rest.length,
    items: rest.slice(0, Number(limit)).map((report): FoundReport => {
      const creator = findPerson(report.creatorId);
      return {
        read_status: readStatusFor(report, person),
        report_id: report.id,
        report_date: report.day,
        creator_id: report.creatorId,
        creator_name: creator?.name ?? '',
        create_time: writeTime(report.savedAt, 19),
        department_name: departmentPathOf(creator),
        summary: summaryOf(report),
      };
    }),
  };
};

/** The people who should write a report for a day, and those of them who haven't. */
function completionIn(call: Call) {
  const {dept_id, level, report_date} = call.body;
  checkView(call, {dept_id});
  const all = writersIn(dept_id, level);
  return {all, missing: all.filter(({id}) => !reportOf(call.world, id, report_date))};
}

const dial = (call: Call): Completion => {
  const {all, missing} = completionIn(call);
  return {
    write_count: all.length - missing.length,
    unwrite_count: missing.length,
    write_percent: percent(all.length - missing.length, all.length),
    can_view_unwrite: call.person.isLeader === true,
  };
};

/** The days on which somebody has written a report that the caller may read. */
const daysWritten = ({world, person, body}: Call): AnswerTo<typeof dailyGateway.checkIsWriteDailyReport> => ({
  items: dailyReportsIn(world)
    .filter(report => String(report.creatorId) === String(body.emp_id) && mayRead(world, person, report))
    .map(report => ({report_date: report.day}))
    .filter(({report_date: date}) => date >= body.report_date_start && date <= body.report_date_end),
});

const latest = ({world, person}: Call): LatestDailyReport | undefined => {
  const report = dailyReportsIn(world).find(({creatorId}) => creatorId === person.id);
  return report && {report_date: report.day, modules: report.modules};
};

const draft = ({world, person, body}: Call): DailyReportDraft | undefined => {
  const kept = reportBook(world).drafts.get(draftKey(person.id, body.report_date));
  return kept && {modify_time: writeTime(kept.savedAt, 19), modules: kept.modules};
};

const saveDraft: Answer = ({world, person, body}) => {
  const key = draftKey(person.id, body.report_date);
  reportBook(world).drafts.set(key, {modules: body.modules ?? [], savedAt: world.now()});
  return {};
};

const ofTeam = {dept_id: seenDepartment, level: levelBelow('dept_id'), report_date: day};

export const dailyReports: Readonly<Record<string, Answer>> = {
  '/daily_report/read/': strict({report_id: dailyReport}, read),
  '/daily_report/delete/': strict({report_id: ownReportId}, call => {
    removeReport(call.world, ownReport(call, call.body.report_id));
    return {};
  }),
  '/daily_report/v2/search/': strict({cursor: reportCursor, limit: page, keyword: 'any'}, search),
  '/daily_report/v2/dial/': strict(ofTeam, dial),
  '/daily_report/v2/unwrite_employee_list/': strict(
    ofTeam,
    (call): AnswerTo<typeof dailyGateway.getUnCompletedUser> => ({
      items: completionIn(call).missing.map(({id, name}) => ({emp_id: id, emp_name: name})),
    }),
  ),
  '/daily_report/v2/emp_daily_report/': strict(
    {emp_id: colleague, report_date_start: day, report_date_end: since('report_date_start', day)},
    daysWritten,
  ),
  '/daily_report/v2/import_last_report/': strict({}, latest),
  '/daily_report/v2/draft/query/': strict({report_date: day}, draft),
  '/daily_report/v2/draft/save/': strict({report_date: day, modules: reportSection}, saveDraft),
  '/daily_report/v2/match_template/': strict(
    {employee_id: oneself},
    (): AnswerTo<typeof dailyReportApi.getTemplate> => ({template}),
  ),
  '/daily_report/v2/case_list/': strict({}, ({world}): ItemList<DailyReportRecord> => ({
    items: reportBook(world)
      .reports.filter(({isExample}) => isExample)
      .map(detailOf),
  })),
};
