/*
 * Answers who wrote, receives and may read the daily reports, and saves or removes them. All state
 * is in one book per world, with the reports, comments, likes, drafts and removed ids; the
 * functions here change it directly. Access combines the report's receivers, the tree of
 * departments and the mentions in comments. Saving and removing keep the parts of the book in
 * step, so reports should be changed through them.
 */
import type {World} from '..';
import type {Day} from '../dates';
import {departmentChain} from '../departments';
import {findPerson, type Person, rootsOf, staffOf, superiorOf} from '../people';
import {seedReports} from './seed';
import type {Comment, DailyReport} from './types';

export {accountsReportedBy, consumption, progressOf} from './figures';
export {noReceivers, ruleReceivers} from './seed';
export {template} from './texts';
export type {Comment, DailyReport, Like} from './types';

export const reportBook = (world: World) => world.keep('daily reports', () => seedReports(world));

/** The reports of the latest day come first, and of a day those written last. */
export const dailyReportsIn = (world: World): readonly DailyReport[] =>
  reportBook(world)
    .reports.filter(({isExample}) => !isExample)
    .toSorted((one, other) => other.day.localeCompare(one.day) || other.id - one.id);

/**
 * Finds examples too, which `dailyReportsIn` and `reportOf` leave out.
 */
export const findReport = (world: World, id: unknown) =>
  reportBook(world).reports.find(report => String(report.id) === String(id));

export const reportOf = (world: World, creatorId: unknown, day: unknown) =>
  reportBook(world).reports.find(
    report => String(report.creatorId) === String(creatorId) && report.day === day && !report.isExample,
  );

/**
 * Someone may stand in several groups; the set keeps each id once, at its first place.
 */
export const receiverIds = ({receivers}: Pick<DailyReport, 'receivers'>): readonly number[] => [
  ...new Set([
    ...receivers.sendInEmployeeIds,
    ...receivers.sameDeptEmployeeIds,
    ...receivers.sameLevelLeader,
    ...receivers.collaborativeTeam.flatMap(({employeeIds}) => employeeIds),
    ...receivers.copyInEmployeeIds,
  ]),
];

const isBelow = (department: number | undefined, above: readonly number[]) =>
  departmentChain(department).some(id => above.includes(id));

/** Whether `other` is in the person's team: for a leader all below, for others their own department. */
export const isOfTeam = (person: Person, other: Person | undefined) => {
  const roots = rootsOf(person);
  return roots.length > 0 ? isBelow(other?.department, roots) : other?.department === person.department;
};

/**
 * Deleted comments stay in the result, since `accessOf` needs them to tell "lost" from "no".
 */
const commentsThatMention = (world: World, {id}: DailyReport, person: Person) =>
  reportBook(world).comments.filter(
    ({reportId, mentions}) => reportId === id && mentions.includes(person.id),
  );

/** "lost": the person could read it through a comment that has been deleted. */
export function accessOf(world: World, person: Person, report: DailyReport): 'yes' | 'no' | 'lost' {
  // An example counts as everybody's own, so anyone may read it.
  const isOwn = report.isExample || report.creatorId === person.id;
  if (isOwn || receiverIds(report).includes(person.id)) return 'yes';
  if (isBelow(findPerson(report.creatorId)?.department, rootsOf(person))) return 'yes';
  // Mentions matter only if nothing above gave access. One that remains is enough: of two mentions
  // with one deleted the answer is "yes", with both deleted "lost".
  const mentioned = commentsThatMention(world, report, person);
  if (mentioned.some(({isDeleted}) => !isDeleted)) return 'yes';
  return mentioned.length > 0 ? 'lost' : 'no';
}

export const mayRead = (world: World, person: Person, report: DailyReport) =>
  accessOf(world, person, report) === 'yes';

/** The people who should write a report each day, in a department or at most `level` levels below it. */
export const writersIn = (department: unknown, level: unknown = 0): readonly Person[] => {
  // The length of a chain measures depth. If the department's chain has 2 entries, level 1 admits
  // people whose chain has at most 3. A level of 0, or one that isn't a number, sets no limit.
  const depth = departmentChain(Number(department)).length;
  return staffOf(Number(department)).filter(
    person =>
      ['leads', 'sells', 'reports', 'channel'].includes(person.part ?? '') &&
      (!Number(level) || departmentChain(person.department).length - depth <= Number(level)),
  );
};

/**
 * Superiors are compared by identity, so `leader` must be the very object that `superiorOf`
 * returns, not a copy.
 */
export const subordinatesOf = (leader: Person | undefined): readonly Person[] =>
  leader?.isLeader && leader.department
    ? writersIn(leader.department).filter(person => superiorOf(person) === leader)
    : [];

type Saved = Pick<DailyReport, 'creatorId' | 'day' | 'modules' | 'receivers'>;

/** Saves a report. Each person has one for a day, so it replaces a former one. */
export function saveReport(world: World, fields: Saved, existing?: DailyReport): DailyReport {
  const book = reportBook(world);
  const saved = {...fields, savedAt: world.now()};
  book.drafts.delete(draftKey(fields.creatorId, fields.day));
  // Changed in place, so the report keeps its id and readers, and its comments and likes still
  // belong to it.
  if (existing) return Object.assign(existing, saved);
  const former = reportOf(world, fields.creatorId, fields.day);
  // Without `existing`, the former report goes together with its likes and comments, and the new
  // one starts with a fresh id and no readers.
  if (former) removeReport(world, former);
  const report = {...saved, id: book.nextId(), readers: new Set<number>()};
  book.reports.push(report);
  return report;
}

/**
 * Comments stay in the book with a mark, while likes are dropped. `book.reports` becomes a new
 * array, so one that was read earlier still contains the report.
 */
export function removeReport(world: World, {id}: DailyReport) {
  const book = reportBook(world);
  book.removed.add(id);
  book.reports = book.reports.filter(report => report.id !== id);
  for (const comment of book.comments) if (comment.reportId === id) comment.isDeleted = true;
  book.likes = book.likes.filter(({reportId}) => reportId !== id);
}

/**
 * `saveReport` deletes the draft under this key, so drafts must be stored under it as well.
 */
export const draftKey = (personId: number, day: Day) => `${personId} ${day}`;

export const commentsOn = (world: World, reportId: number): readonly Comment[] =>
  reportBook(world).comments.filter(comment => comment.reportId === reportId && !comment.isDeleted);
