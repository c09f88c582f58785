/*
 * Turns a request's filter into accounts, and accounts into sets and sums. `accountsFor` keeps the
 * project's accounts that the caller may see and that pass the filter, `setsBy` groups them into
 * the rows of a table, and `sumsFor` adds up their costs over the days that `periodsOf` works out.
 * Callers hand a filter to both `accountsFor` and `sumsFor`, because the first reads its names and
 * levels and the second its dates.
 */
import {type Call, type KnownFields, Refusal} from '../../backend';
import {isAmong} from '../../cut';
import {dayBefore, knownProject, knownRelationGroup, participant} from '../../kinds/analysis';
import {company as knownCompany, companyGroup, seenDepartment} from '../../kinds/business';
import {day, since} from '../../kinds/values';
import {type Account, accountsBy, accountsIn, type AccountSet, type Dimension} from '../../world/accounts';
import {costsAt} from '../../world/costs';
import {addDays, type Day, daysOf, type Period} from '../../world/dates';
import {CHANNEL, ENROLMENT, GRANULARITY} from '../../world/enums/projects';
import {rootsOf} from '../../world/people';
import {
  accountsOfProject,
  findProject,
  incentiveGroups,
  isEnrolled,
  type Project,
  relationGroupOf,
  tasks,
} from '../../world/projects';
import {checkView} from '../scope';

/** The filter in requests for a project's customers and figures. */
export type CustomerFilter = {readonly [field: string]: any};

const anyFields = {
  projectId: knownProject,
  customerItemType: Object.values(GRANULARITY),
  departmentId: seenDepartment,
  todayRewardProbability: [1, 2, 3],
  displayCustomerType: Object.values(ENROLMENT),
} as const;
export const incentiveFields: KnownFields = {
  ...anyFields,
  customerNameOrId: participant('name', GRANULARITY.customer),
  companyNameOrId: participant('name', GRANULARITY.company),
  relationGroupNameOrId: participant('name', GRANULARITY.relationGroup),
};
export const customerFields: KnownFields = {
  ...anyFields,
  thisPeriodStartDate: day,
  thisPeriodEndDate: since('thisPeriodStartDate', day),
  lastPeriodStartDate: day,
  lastPeriodEndDate: dayBefore('thisPeriodStartDate'),
  customerNameList: participant('name', GRANULARITY.customer),
  groupNameList: companyGroup,
  companyIdList: knownCompany,
  relationGroupIdList: knownRelationGroup,
  customerLevel: [1, 2, 3],
};

/**
 * Has no entry for the relation group. For that, and for a missing or unknown granularity,
 * `setsBy` groups by `incentiveGroups` instead, where accounts outside these groups drop out and
 * empty groups are left out.
 */
const dimensions: Readonly<Record<number, Dimension>> = {
  [GRANULARITY.group]: 'group',
  [GRANULARITY.company]: 'company',
  [GRANULARITY.customer]: 'customer',
  [GRANULARITY.account]: 'account',
};

/** The accounts that take part, by customer, company … */
export function setsBy(granularity: unknown, accounts: readonly Account[]): AccountSet[] {
  const dimension = dimensions[Number(granularity)];
  if (dimension) return accountsBy(dimension, accounts);
  return incentiveGroups
    .map(({id, name}) => ({id, name, accounts: accounts.filter(one => relationGroupOf(one)?.id === id)}))
    .filter(set => set.accounts.length > 0);
}

/**
 * Refuses an unknown project with 404, so callers can read the result without a check of their
 * own.
 */
export function projectOf(id: unknown): Project {
  const project = findProject(id);
  if (!project) throw new Refusal(404, '项目不存在');
  return project;
}

const enrolTaskOf = ({id}: Project) =>
  tasks.find(({project, channel}) => project === id && channel === CHANNEL.enroll);

/** The accounts of a department; without one all that the caller may see. */
function visibleTo({person}: Call, departmentId: unknown): readonly Account[] {
  if (departmentId) {
    // Has to come before the accounts are read. Its result isn't used, so it can stop the request
    // only by throwing.
    checkView({person}, {dept_id: Number(departmentId)});
    return accountsIn({department: Number(departmentId)});
  }
  return accountsIn({department: rootsOf(person).length > 0 ? rootsOf(person) : person.department});
}

/**
 * Makes a list of a single value, a list or nothing, without empty entries: 'a' gives ['a'], ['a',
 * ''] gives ['a'], and undefined gives [].
 */
const names = (chosen: unknown) => [chosen ?? []].flat().filter(Boolean);

export function accountsFor(call: Call, filter: CustomerFilter): readonly Account[] {
  const project = projectOf(filter['projectId']);
  // The set finds accounts by object identity, so `accountsIn` and `accountsOfProject` must hand
  // out the same objects; copies would all be filtered out.
  const visible = new Set(visibleTo(call, filter['departmentId']));
  const task = enrolTaskOf(project);
  const wanted = filter['displayCustomerType'];
  // Matched below against the names and ids of customer and account and the company's name. A
  // `customerNameList`, even an empty one, wins over `customerNameOrId`.
  const customers = names(filter['customerNameList'] ?? filter['customerNameOrId']);
  const companies = names(filter['companyNameOrId']);
  const relationGroups = names(filter['relationGroupNameOrId']);
  return accountsOfProject(project).filter(account => {
    const {id, name, customer, company} = account;
    const relationGroup = relationGroupOf(account);
    // Level and chance are judged here for each account alone, but in a table row for the whole
    // set. Two accounts with 600,000 each yesterday pass as level 2, yet together, at 1,200,000,
    // their row shows level 1.
    return (
      visible.has(account) &&
      (Number(filter['customerItemType']) !== GRANULARITY.relationGroup || relationGroup) &&
      (!wanted ||
        (task && isEnrolled(call.world, task.id, id)) === (Number(wanted) === ENROLMENT.enrolled)) &&
      isAmong(customers, customer.name, customer.id, name, id, company?.name) &&
      isAmong(filter['groupNameList'], company?.group) &&
      isAmong(companies, company?.name, company?.id) &&
      isAmong(filter['companyIdList'], company?.id) &&
      isAmong(relationGroups, relationGroup?.name, relationGroup?.id) &&
      isAmong(filter['relationGroupIdList'], relationGroup?.id) &&
      isAmong(filter['customerLevel'], levelOf([account])) &&
      isAmong(filter['todayRewardProbability'], rewardChance([account]))
    );
  });
}

const BIG = 1_000_000;
/**
 * An empty list adds up to 0, which makes both level and chance 3.
 */
const yesterday = (accounts: readonly Account[]) => accounts.reduce((sum, one) => sum + one.yesterday, 0);
/** The size of a customer: 1 big, 2 medium, 3 small. */
export const levelOf = (accounts: readonly Account[]) =>
  yesterday(accounts) >= BIG ? 1 : yesterday(accounts) > 0 ? 2 : 3;
/** The chance of a reward: 1 high, 2 medium, 3 low. Growing costs make it high. */
export const rewardChance = (accounts: readonly Account[]) =>
  accounts.some(one => one.today > one.yesterday) ? 1 : yesterday(accounts) > 0 ? 2 : 3;

/**
 * The filter's days, or the project's own, and the days before them to compare with. A period that isn't over ends
 * today and is compared with as many days.
 */
export function periodsOf(filter: CustomerFilter, today: Day): {period: Period; before: Period} {
  const {from, to} = projectOf(filter['projectId']);
  const asked = {from: filter['thisPeriodStartDate'] ?? from, to: filter['thisPeriodEndDate'] ?? to};
  // A period that ends today counts as over, so it isn't cut, and the filter's last period
  // applies.
  const isOver = asked.to <= today;
  const period = isOver ? asked : {...asked, to: today};
  // As many days as the period, ending the day before it. For 1 to 14 May on 7 May, the period is
  // cut to 1 to 7 May and this gives 24 to 30 April. While the period runs, the filter's last
  // period is ignored, since its length could differ.
  const before = {from: addDays(period.from, -daysOf(period).length), to: addDays(period.from, -1)};
  return {
    period,
    before: isOver
      ? {from: filter['lastPeriodStartDate'] ?? before.from, to: filter['lastPeriodEndDate'] ?? before.to}
      : before,
  };
}

export type Sums = {
  cost: number;
  before: number;
  /** `undefined` for a project that hasn't begun. */
  ratio: number | undefined;
  /**
   * Counts customers, not accounts: a customer with three spending accounts counts once.
   */
  active: number;
  brandCost: number;
};

/** The sums behind all indexes. */
export function sumsFor(
  {world}: Pick<Call, 'world'>,
  accounts: readonly Account[],
  filter: CustomerFilter,
): Sums {
  const costs = costsAt(world.now());
  // Today comes from the same `costs` that are summed below, so the cut of a running period and
  // the costs agree on the day.
  const {period, before} = periodsOf(filter, costs.today);
  const {cost, before: former, ratio} = costs.between(accounts, period, before);
  const spending = accounts.filter(one => costs.inPeriod([one], period) > 0);
  return {
    cost,
    before: former,
    ratio: period.from > costs.today ? undefined : ratio,
    active: new Set(spending.map(({customer}) => customer.id)).size,
    brandCost: costs.inPeriod(
      spending.filter(({product}) => product === '品牌'),
      period,
    ),
  };
}
