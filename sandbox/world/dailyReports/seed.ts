import type {CostCardData} from '../../../apps/ka/daily/cards/cost/figures';
import type {DailyReportModule, TextLine} from '../../../apps/ka/daily/model/types';
import type {ProjectRecord} from '../../../apps/ka/projects/record';
import type {World} from '..';
import {accountsIn} from '../accounts';
import {addDays, type Day, dayOf, timeAt} from '../dates';
import {CHINA_SALES, departmentChain, fullNameOf} from '../departments';
import {findPerson, people, type Person, superiorOf} from '../people';
import {findProject, projectOn} from '../projects';
import {consumption} from './figures';
import {bullet, card, done, numbered, text, todo, usualPlan, usualText, written} from './texts';
import type {Comment, DailyReport, Like, Receivers, ReportBook} from './types';

const FIRST = 4_100_001;
const ZHANG_WEI = 1000001;
const WANG_FANG = 1000011;
const CHEN_CHEN = 1000012;
const LIN_QING = 1000021;
/** People with reports of many days. */
const DILIGENT = [WANG_FANG, LIN_QING];

/** The fields of the card for the project that many people work on. */
const projectFields = (day: Day): Partial<ProjectRecord> => {
  const {id, name, status, more} = projectOn(day, findProject(9006)!);
  return {id, name, showStatus: status, specialTag: more?.['specialTag'] as ProjectRecord['specialTag']};
};

export const noReceivers: Receivers = {
  sendInEmployeeIds: [],
  sameDeptEmployeeIds: [],
  sameLevelLeader: [],
  collaborativeTeam: [],
  copyInEmployeeIds: [],
};

/** The receivers that the rules set: the person's superior. */
export const ruleReceivers = (person: Person): Receivers => ({
  ...noReceivers,
  sendInEmployeeIds: [superiorOf(person)?.id ?? []].flat(),
});

/** The last working days before today, the newest first; yesterday is always one. */
const workingDays = (today: Day, count: number): Day[] =>
  Array.from({length: count * 2}, (_, at) => addDays(today, -at - 1))
    .filter((day, at) => at === 0 || ![0, 6].includes(new Date(day).getUTCDay()))
    .slice(0, count);

const helpers = people.filter(({part}) => part === 'reports');
const supporters = people.filter(({part}) => part === 'supports');
const channelStaff = people.filter(({part, isLeader}) => part === 'channel' && !isLeader);
const sellers = people.filter(
  ({id, part, department}) =>
    (part === 'sells' || part === 'leads') &&
    id !== ZHANG_WEI &&
    id !== CHEN_CHEN &&
    departmentChain(department).includes(CHINA_SALES),
);

/** The writers of a day: 45 of 60, as thirteen others are too busy on each day. */
function writersOf(day: Day): readonly Person[] {
  const turn = Date.parse(day) / 86_400_000;
  const busy = helpers.filter((_, at) => (at * 7 + turn) % helpers.length >= 13);
  return [...busy, ...sellers.toSorted((one, other) => one.id - other.id)];
}

const projectCard = (day: Day, ...lines: readonly TextLine[]) =>
  card('project', projectFields(day), ...lines);

/** The report of a day of 王芳's, with everything that a report can contain. */
function fullReport(world: World, day: Day): DailyReportModule[] {
  const before = addDays(day, -1);
  const costs: CostCardData = {
    this_period_start_date: day,
    this_period_end_date: day,
    last_period_start_date: before,
    last_period_end_date: before,
    ...consumption(
      world.now(),
      accountsIn({owner: WANG_FANG}),
      {from: day, to: day},
      {from: before, to: before},
    ),
    dept_name: fullNameOf(120311),
    is_front_line_leader: false,
  };
  return written(
    [
      text('与晨光美妆确认了', ['618投放方案', 'bold'], '，预算下周到账。'),
      card('cost', costs, text('消耗平稳，没有明显波动。')),
      done('提交新素材审核'),
      todo('整理直播间数据'),
      projectCard(
        day,
        text('客户已确认会场资源。'),
        numbered('周四前提交素材'),
        numbered('周五对齐出价'),
        done('签订补充协议'),
      ),
    ],
    [numbered('回访晨光美妆'), numbered('准备夏季新品提案'), bullet('跟进开户资质')],
  );
}

const likers = [LIN_QING, WANG_FANG, CHEN_CHEN, ZHANG_WEI, ...helpers.slice(0, 21).map(({id}) => id)];
const PROJECT_REPORTS = 25;

export function seedReports(world: World): ReportBook {
  let id = FIRST;
  const nextId = () => id++;
  const today = dayOf(world.now());
  const days = workingDays(today, 30);
  const [yesterday = today, dayBefore = today] = days;
  const reports: DailyReport[] = [];

  const write = (
    person: Person,
    day: Day,
    modules: readonly DailyReportModule[],
    more: Partial<DailyReport> = {},
  ) => {
    const report = {
      id: nextId(),
      creatorId: person.id,
      day,
      savedAt: timeAt(day, 18, reports.length % 60),
      modules,
      receivers: ruleReceivers(person),
      readers: new Set<number>(),
      ...more,
    };
    reports.push(report);
    return report;
  };

  for (const [age, day] of [...days.entries()].toReversed()) {
    const writers = writersOf(day);
    for (const [at, person] of writers.entries()) {
      if (age > 2 && !DILIGENT.includes(person.id)) continue;
      const turn = at + age;
      const isOnProject = day === yesterday && at >= writers.length - PROJECT_REPORTS;
      const cards = isOnProject ? [projectCard(day, text(`第${at + 1}家客户已报名。`))] : [];
      const modules = written([usualText(turn), ...cards], [usualPlan(turn)]);
      const report = write(person, day, modules);
      // Of the older reports the leader has read every third one, too.
      if (day !== yesterday || at % 3 === 0) report.readers.add(ZHANG_WEI);
    }
  }
  for (const [at, person] of supporters.slice(0, 25).entries()) {
    const receivers = {...noReceivers, copyInEmployeeIds: [ZHANG_WEI]};
    write(person, yesterday, written([usualText(at)], [usualPlan(at)]), {receivers});
  }

  const reportOf = (creatorId: number, day: Day) =>
    reports.find(report => report.creatorId === creatorId && report.day === day) as DailyReport;
  reportOf(WANG_FANG, yesterday).modules = fullReport(world, yesterday);
  const led = reportOf(LIN_QING, yesterday);
  led.modules = written(
    [
      text('带队拜访晨光美妆，敲定618节奏。'),
      projectCard(yesterday, text('团队目标已拆分到人。')),
      projectCard(yesterday, text('本周重点跟进素材产能。')),
    ],
    [usualPlan(1)],
  );
  const colleagues = {sameDeptEmployeeIds: [WANG_FANG, CHEN_CHEN]};
  led.receivers = {...led.receivers, ...colleagues};

  const liked = reportOf(LIN_QING, dayBefore);
  liked.receivers = {...liked.receivers, ...colleagues, copyInEmployeeIds: likers.slice(4)};
  const likes = likers.map((creatorId, at): Like => ({
    id: nextId(),
    reportId: liked.id,
    creatorId,
    at: timeAt(dayBefore, 19, at),
  }));

  const discussed = reportOf(WANG_FANG, dayBefore).id;
  const comments: Comment[] = [];
  const say = (creatorId: number, content: string, replyTo = 0) => {
    const at = timeAt(dayBefore, 20, comments.length * 7);
    comments.push({
      id: nextId(),
      reportId: discussed,
      creatorId,
      content,
      at,
      replyTo,
      mentions: [],
    });
    return comments.at(-1)!.id;
  };
  const question = say(LIN_QING, '素材进度怎么样？');
  const answer = say(WANG_FANG, '明天可以提交审核。', question);
  say(LIN_QING, '好的，辛苦了。', answer);

  const examples = [WANG_FANG, LIN_QING, 1000013].map(findPerson).filter(person => person !== undefined);
  for (const [at, person] of examples.entries()) {
    const modules = written(
      [text('今天拜访了两家客户：'), numbered('确认投放节奏'), numbered('收集素材需求'), usualText(at)],
      [usualPlan(at), usualPlan(at + 1)],
    );
    write(person, addDays(today, -30 - at), modules, {isExample: true, receivers: noReceivers});
  }
  for (const [at, person] of channelStaff.entries()) {
    if (at % 3 > 0) write(person, yesterday, written([usualText(at)], [usualPlan(at)]));
  }
  return {reports, removed: new Set(), comments, likes, drafts: new Map(), nextId};
}
