import type {dailyReportApi} from '../../../apps/ka/daily/api';
import type {WarnIndexRecord} from '../../../apps/ka/daily/cards/warning/warnIndex';
import type {SwitchNeighbour} from '../../../apps/ka/daily/detail/model';
import type {DailyReportListItem} from '../../../apps/ka/daily/list/model';
import type {
  DailyReportReceivers,
  DailyReportRecord,
  ReceiverDepartment,
  ReceiverEmployee,
} from '../../../apps/ka/daily/model/types';
import {
  type Answer,
  type AnswerTo,
  type Backend,
  type Call,
  needing,
  Refusal,
  refuseLost,
  strict,
} from '../../backend';
import {colleague, department, seenDepartment} from '../../kinds/business';
import {
  cursorOf,
  dailyReport,
  dayOfReport,
  leader,
  levelBelow,
  memberOf,
  reportCursor,
  reportsAfter,
  reportSection,
  superior,
  teammate,
} from '../../kinds/reports';
import {day, either, page, record} from '../../kinds/values';
import {accountsBy, accountsIn, isActive} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import {
  accessOf,
  dailyReportsIn,
  type DailyReport,
  findReport,
  isOfTeam,
  mayRead,
  noReceivers,
  receiverIds,
  reportOf,
  ruleReceivers,
  saveReport,
  subordinatesOf,
  writersIn,
} from '../../world/dailyReports';
import {latestDay} from '../../world/dates';
import {departmentChain, findDepartment} from '../../world/departments';
import {departmentPathOf, findPerson, people, type Person} from '../../world/people';

const nameOf = (id: number) => findPerson(id)?.name ?? '';

const employee = (id: number): ReceiverEmployee => ({
  employeeId: id,
  employeeName: nameOf(id),
  departmentName: departmentPathOf(findPerson(id)),
});

const team = (deptId: number, members: readonly number[]): ReceiverDepartment => ({
  deptId,
  deptName: findDepartment(deptId)?.name ?? '',
  employeeInfos: members.map(employee),
});

const receiverLists = ({receivers}: Pick<DailyReport, 'receivers'>): DailyReportReceivers => ({
  sendInEmployee: receivers.sendInEmployeeIds.map(employee),
  sameDeptEmployee: receivers.sameDeptEmployeeIds.map(employee),
  sameLevelLeader: receivers.sameLevelLeader.map(employee),
  collaborativeTeam: receivers.collaborativeTeam.map(({deptId, employeeIds}) => team(deptId, employeeIds)),
  copyInEmployee: receivers.copyInEmployeeIds.map(employee),
});

const NO_NEED = 0;
const READ = 1;
const UNREAD = 2;
export const readStatusFor = ({creatorId, readers}: DailyReport, {id}: Person) => {
  if (creatorId === id) return NO_NEED;
  return readers.has(id) ? READ : UNREAD;
};

/** The texts of the first section that has any, without its cards. */
export const summaryOf = ({modules}: DailyReport): string =>
  modules
    .map(({cards}) =>
      cards
        .map(({data}) => (data['content'] ?? []).map((words: {text?: string}) => words.text ?? '').join(''))
        .filter(Boolean)
        .join('\n'),
    )
    .find(Boolean) ?? '';

const rowOf = (report: DailyReport, person: Person): DailyReportListItem => ({
  reportId: report.id,
  reportDate: report.day,
  creatorId: report.creatorId,
  creatorName: nameOf(report.creatorId),
  deptName: departmentPathOf(findPerson(report.creatorId)),
  summary: summaryOf(report),
  readStatus: readStatusFor(report, person),
});

const subordinatesAt = ({world}: Call, report: DailyReport): Partial<DailyReportListItem> => {
  const subordinates = subordinatesOf(findPerson(report.creatorId)).map(({id}) => id);
  const reported = subordinates.filter(id => reportOf(world, id, report.day));
  return {
    reportedDirectSubordinateEmpIdList: reported,
    reportedCount: reported.length,
    totalCount: subordinates.length,
  };
};

type Query = {
  type: number;
  reportDate?: string;
  empId?: number | string;
  deptId?: number | string;
  level?: number;
  readStatus?: number;
};

/** The reports in each list, by the list's code. */
const lists: Readonly<Record<number, (call: Call, query: Query) => (report: DailyReport) => boolean>> = {
  1:
    ({person}) =>
    ({creatorId}) =>
      creatorId === person.id,
  2: (_call, {empId}) => {
    const ids = subordinatesOf(findPerson(empId)).map(({id}) => id);
    return ({creatorId}) => ids.includes(creatorId);
  },
  3: ({person}, {deptId, level}) => {
    const ids = deptId ? writersIn(deptId, level).map(({id}) => id) : undefined;
    return ({creatorId}) =>
      creatorId !== person.id &&
      (ids?.includes(creatorId) ?? true) &&
      isOfTeam(person, findPerson(creatorId));
  },
  4:
    ({person}) =>
    report =>
      receiverIds(report).includes(person.id) && !isOfTeam(person, findPerson(report.creatorId)),
};

function listed(call: Call, query: Query): readonly DailyReport[] {
  const belongs = lists[query.type]?.(call, query);
  if (!belongs) throw new Refusal(400, '日报列表类型错误');
  return dailyReportsIn(call.world).filter(
    report =>
      (query.type === 1 || !query.reportDate || report.day === query.reportDate) &&
      belongs(report) &&
      mayRead(call.world, call.person, report),
  );
}

const hasStatus = (call: Call, wanted: unknown) => (report: DailyReport) =>
  !wanted || readStatusFor(report, call.person) === Number(wanted);

const list = (call: Call): AnswerTo<typeof dailyReportApi.getDailyReportList> => {
  const {cursor, limit, needDirectSubordinate, readStatus} = call.body;
  const rest = reportsAfter(listed(call, call.body), cursor).filter(hasStatus(call, readStatus));
  return {
    items: rest.slice(0, Number(limit)).map(report => ({
      ...rowOf(report, call.person),
      ...(needDirectSubordinate && subordinatesAt(call, report)),
    })),
    totalCount: rest.length,
  };
};

const rows = {type: [1, 2, 3, 4], cursor: reportCursor, limit: page, needDirectSubordinate: [true, false]};
const ofDay = {...rows, reportDate: day, readStatus: [NO_NEED, UNREAD]};
const ofTeam = {deptId: seenDepartment, level: levelBelow('deptId')};

/** The fields of a request, by the list's code. */
const listFields: Readonly<Record<number, Parameters<typeof strict>[0]>> = {
  1: rows,
  2: {...rows, reportDate: day, empId: leader},
  3: {...ofDay, ...ofTeam},
  4: ofDay,
};

const neighbours = (call: Call): AnswerTo<typeof dailyReportApi.getSwitchReport> => {
  const {cursor, readStatus} = call.body;
  const shown = findReport(call.world, cursor);
  const place = shown ? cursorOf(shown) : String(cursor);
  const all = listed(call, call.body);
  const matches = hasStatus(call, readStatus);
  const told = (report: DailyReport | undefined): SwitchNeighbour | null =>
    report ? {reportId: report.id, creatorName: nameOf(report.creatorId)} : null;
  return {
    prev: told(all.filter(one => cursorOf(one) > place).findLast(matches)),
    next: told(reportsAfter(all, place).find(matches)),
  };
};

export const detailOf = (report: DailyReport): DailyReportRecord => ({
  reportId: report.id,
  reportDate: report.day,
  creator: employee(report.creatorId),
  modules: report.modules,
  ...receiverLists(report),
  receiverList: receiverIds(report).map(id => ({
    employeeId: id,
    employeeName: nameOf(id),
    readStatus: report.readers.has(id) ? READ : UNREAD,
  })),
});

const LOST_ACCESS = 8020;

/** The report, refused unless the caller may read it. */
export function readableReport({world, person}: Call, report: DailyReport): DailyReport {
  const access = accessOf(world, person, report);
  if (access === 'lost') throw new Refusal(LOST_ACCESS, '评论已被删除');
  if (access === 'no') throw new Refusal(403, '无权限查看该日报');
  return report;
}

/** The report of a day. One that the caller may not read counts as none: he has asked for the day, not for it. */
export function reportOfDay({world, person}: Call, date: unknown, creatorId: unknown = person.id) {
  const report = reportOf(world, creatorId, date);
  return report && mayRead(world, person, report) ? report : undefined;
}

const detail = (call: Call): DailyReportRecord => {
  const {reportId, reportDate, creatorId = call.person.id} = call.body;
  const report = reportId ? findReport(call.world, reportId) : reportOfDay(call, reportDate, creatorId);
  if (report) return detailOf(readableReport(call, report));
  if (reportId) throw new Refusal(404, '日报不存在');
  return {creator: employee(Number(creatorId)), reportDate};
};

/** The report with this id, refused unless the caller has written it. */
export function ownReport({world, person}: Call, id: unknown): DailyReport {
  const report = findReport(world, id);
  if (!report) throw new Refusal(404, '日报不存在');
  if (report.creatorId !== person.id) throw new Refusal(403, '无权限修改该日报');
  return report;
}

/** The number of entries in each section of a report, by its name. */
const entriesIn = (modules: DailyReport['modules']) =>
  Object.fromEntries(modules.map(({module_name, cards}) => [module_name, cards.length]));

const MOST_RECEIVERS = 100;

const save: Answer = call => {
  const {reportId, reportDate, modules, reminder: _reminder, ...receivers} = call.body;
  if (!/^\d{4}-\d\d-\d\d$/.test(reportDate) || reportDate > latestDay(call.world.now()))
    throw new Refusal(400, '日报日期错误');
  if (!modules?.length) throw new Refusal(400, '日报内容不能为空');
  const fields = {
    creatorId: call.person.id,
    day: reportDate,
    modules,
    receivers: {...noReceivers, ...receivers},
  };
  if (receiverIds(fields).length > MOST_RECEIVERS) throw new Refusal(400, '收件人不能超过100人');
  const existing = reportId ? ownReport(call, reportId) : undefined;
  if (existing) {
    refuseLost(existing.receivers, receivers);
    refuseLost(entriesIn(existing.modules), entriesIn(modules));
  }
  return saveReport(call.world, fields, existing).id;
};

const SUPPORT = 160001;
const NEW_BUSINESS = 160002;

/** The teams to work with: the departments beside the caller's own, the one for support, and a team without people. */
const cooperatingTeams: Answer = ({person}) => {
  const [, above] = departmentChain(person.department);
  const membersOf = (id: number) => people.filter(one => one.part && one.department === id);
  const beside = people
    .map(one => findDepartment(one.department))
    .filter(one => one && one.id !== person.department && one.parent === above)
    .map(one => one?.id ?? 0);
  return [...new Set([...(above ? beside : []), SUPPORT, NEW_BUSINESS])].map(id =>
    team(
      id,
      membersOf(id).map(member => member.id),
    ),
  );
};

const sameTeam: Answer = ({person}) =>
  people
    .filter(one => one.part && one !== person && !one.isLeader && one.department === person.department)
    .map(({id}) => employee(id));

const leadersOfOtherTeams: Answer = ({person}) => {
  const depth = departmentChain(person.department).length;
  if (!person.isLeader) return [];
  return people
    .filter(one => one.part === 'leads' && one !== person)
    .filter(one => departmentChain(one.department).length === depth)
    .map(({id}) => employee(id));
};

const FALL = -10;

/** Companies with much lower costs than yesterday. Only today's report gets such warnings. */
const warnings: Answer = ({world, person, body}) => {
  const costs = costsAt(world.now());
  if (body.dailyReportDate !== costs.today) return [];
  const accounts = accountsIn({}).filter(
    ({ownerId, ...account}) => isActive(account) && isOfTeam(person, findPerson(ownerId)),
  );
  return accountsBy('company', accounts)
    .map(company => ({...company, ...costs.soFar(company.accounts)}))
    .filter(({ratio}) => ratio < FALL)
    .map(({id, name, cost, before, ratio}): WarnIndexRecord => ({
      businessKey: `cost-${id}`,
      businessType: 'COMPANY_COST',
      indexName: `${name}消耗`,
      startDate: costs.today,
      endDate: costs.today,
      formInfo: [
        {name: '当前消耗', value: `${cost / 10_000}万元`},
        {name: '昨日同期', value: `${before / 10_000}万元`},
        {name: '环比', value: `${Math.round(ratio)}%`},
      ],
      warnMsg: `${name}消耗较昨日同期下降${Math.round(-ratio)}%，请关注`,
    }));
};

export const dailyReports: Backend['routes'] = {
  'POST /daily_report/list': call =>
    needing(call.body.type === 2 ? ['empId'] : [], strict(listFields[call.body.type] ?? {}, list))(call),
  'POST /daily_report/detail': strict(
    {reportId: dailyReport, reportDate: dayOfReport('reportId'), creatorId: colleague},
    detail,
  ),
  'POST /daily_report/save': strict(
    {
      reportId: dailyReport,
      reportDate: dayOfReport('reportId'),
      modules: reportSection,
      reminder: [true, false],
      sameDeptEmployeeIds: teammate,
      sameLevelLeader: leader,
      sendInEmployeeIds: superior,
      collaborativeTeam: record({deptId: department, employeeIds: memberOf('deptId')}),
      copyInEmployeeIds: colleague,
    },
    save,
  ),
  'POST /daily_report/prev_and_next': strict(
    {
      ...ofTeam,
      type: [1, 2, 3, 4],
      reportDate: day,
      cursor: either(reportCursor, dailyReport),
      readStatus: [NO_NEED, UNREAD],
      empId: leader,
    },
    neighbours,
  ),
  'GET /daily_report/default_receiver': strict({}, ({person}) =>
    receiverLists({receivers: ruleReceivers(person)}),
  ),
  'GET /daily_report/same_dept_employee': strict({}, sameTeam),
  'GET /daily_report/collaborative_team': strict({}, cooperatingTeams),
  'GET /daily_report/same_level_leader': strict({}, leadersOfOtherTeams),
  'POST /daily_report/warn_index': strict({dailyReportDate: day}, warnings),
};
