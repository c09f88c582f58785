/*
 * Answers requests for the figures on the cards of a daily report and for the cards about a
 * project. The table at the end pairs each path with the kinds of its fields and a handler. The
 * cost and progress handlers start at `scopeOf`, which checks the view and picks the accounts. The
 * search, the automatic choice and the lookups by id build lists of `Subject` by granularity and
 * sum each one's accounts with `figuresOf`. Nothing is stored between requests; only the group
 * names are gathered once, at load.
 */
import type {DeptCost} from '../../../apps/ka/daily/cards/cost/figures';
import type {CustomerCostCardData} from '../../../apps/ka/daily/cards/customer/customerCost';
import type {PerformanceFigures} from '../../../apps/ka/daily/cards/performance/figures';
import type {DeptNames} from '../../../apps/ka/daily/cards/scopeTitle';
import type {dailyGateway, dailyReportApi} from '../../../apps/ka/daily/api';
import type {ProjectFollowCard} from '../../../apps/ka/daily/followLog/model';
import {type Answer, type AnswerTo, type Call, type Kind, Refusal, strict} from '../../backend';
import {cutPage} from '../../cut';
import {company, customer, seenDepartment} from '../../kinds/business';
import {cardPeriods, reportCursor, reportsAfter} from '../../kinds/reports';
import {day, either, page} from '../../kinds/values';
import {knownProject} from '../../kinds/analysis';
import {type Account, accountsBy, accountsIn} from '../../world/accounts';
import {companies, findCompany} from '../../world/companies';
import {customersSeenBy} from '../../world/customers';
import {accountsReportedBy, consumption, dailyReportsIn, mayRead, progressOf} from '../../world/dailyReports';
import type {Period} from '../../world/dates';
import {departmentChain, fullNameOf} from '../../world/departments';
import {GRANULARITY} from '../../world/enums/projects';
import {departmentPathOf, findPerson, isFrontLineLeader} from '../../world/people';
import {checkView} from '../scope';

/**
 * The field names are put together from `which`: 'last' reads `last_period_start_date` and
 * `last_period_end_date`. Dates that weren't sent come out undefined, despite the type, so callers
 * have to check those they need.
 */
const periodIn = (body: any, which: 'this' | 'last'): Period => ({
  from: body[`${which}_period_start_date`],
  to: body[`${which}_period_end_date`],
});

/**
 * Only the current period is required. The last one is passed on as it came, even without dates.
 * An empty list of accounts isn't refused here either.
 */
const figuresOf = ({world, body}: Call, accounts: readonly Account[]) => {
  const period = periodIn(body, 'this');
  if (!period.from || !period.to) throw new Refusal(400, '请选择时间');
  return consumption(world.now(), accounts, period, periodIn(body, 'last'));
};

/** The accounts of the wanted department; without one those of a leader's department, or the salesperson's own. */
function scopeOf(call: Call) {
  const {person, body} = call;
  // The view is checked before any name or account is looked up, so each caller of `scopeOf` gets
  // this check with its accounts.
  checkView(call, {dept_id: body.dept_id});
  // Stays undefined for a salesperson who names no department. The title below then still falls
  // back to the person's own department, while `progressOf` is told of none.
  const department = body.dept_id ?? (person.isLeader ? person.department : undefined);
  const names: DeptNames = {
    dept_name: fullNameOf(Number(department ?? person.department)),
    is_front_line_leader: isFrontLineLeader(person),
  };
  // The accounts are picked by the raw `dept_id`, not by `department`, so `accountsReportedBy`
  // itself decides what a missing one means.
  return {department, accounts: accountsReportedBy(person, body.dept_id), names};
}

const cost = (call: Call): DeptCost => {
  const {accounts, names} = scopeOf(call);
  return {...figuresOf(call, accounts), ...names};
};

const progress = (call: Call): PerformanceFigures => {
  const {accounts, department, names} = scopeOf(call);
  // The comparison with `true` makes a missing `double_month` count as false.
  return {...progressOf(call.world.now(), accounts, department, call.body.double_month === true), ...names};
};

/**
 * Companies without a group drop out through the empty array, and the set leaves each name once,
 * in order of first appearance. That order decides the numbers from `groupId`.
 */
const groupNames = [...new Set(companies.flatMap(({group}) => group ?? []))];
const FIRST_GROUP = 4_110_001;
/**
 * The first group gets 4110001, the second 4110002. The name has to come from `groupNames`, and
 * reordering the companies can change the numbers.
 */
const groupId = (name: string) => FIRST_GROUP + groupNames.indexOf(name);

/**
 * `fields` is what goes to the client, `name` is what a search matches, and `accounts` is what the
 * figures are summed over.
 */
type Subject = {fields: CustomerCostCardData; name: string; accounts: readonly Account[]};

/** The subjects of cards: the customers, companies or groups that the caller may see. */
const subjects: Readonly<Record<number, (call: Call) => readonly Subject[]>> = {
  [GRANULARITY.customer]: ({world, person}) => {
    // The accounts are grouped once, so that each customer below needs only a lookup. One without
    // accounts gets an empty list and stays among the subjects.
    const spending = new Map(accountsBy('customer', accountsIn({})).map(set => [set.id, set.accounts]));
    // The sub name is the last part of the owner's department path: 'A-B-C' would give 'C'. The
    // status is sent as a number and as a text, and the text can differ from the stored status:
    // 未提交审批 becomes 1 and 待审批.
    return customersSeenBy(world, person).map(({id, name, company: of, ownerId, status}): Subject => ({
      name,
      accounts: spending.get(id) ?? [],
      fields: {
        customer_id: id,
        customer_name: name,
        company_id: of?.id,
        customer_sub_name: departmentPathOf(findPerson(ownerId)).split('-').at(-1),
        customer_status: {已作废: 0, 未提交审批: 1, 审批中: 2, 审批通过: 3}[status],
        customer_status_desc: {
          已作废: '已作废',
          未提交审批: '待审批',
          审批中: '审批中',
          审批通过: '审批通过',
        }[status],
      },
    }));
  },
  [GRANULARITY.company]: call => {
    // Companies come from two sides, the customers seen and the accounts in scope, and the set
    // merges those found more than once. Since `scopeOf` runs here, its check of the view applies
    // to company lists too.
    const ids = new Set(
      [...customersSeenBy(call.world, call.person), ...scopeOf(call).accounts].flatMap(
        one => one.company?.id ?? [],
      ),
    );
    return [...ids].map((id): Subject => {
      // The accounts are looked up by company again, so the figures aren't limited to the accounts
      // that brought the company into the list.
      const name = findCompany(id)?.name ?? '';
      return {name, accounts: accountsIn({company: id}), fields: {company_id: id, company_name: name}};
    });
  },
  // Groups have no id of their own. Their made-up number travels in `customer_id`, which is why a
  // lookup by customer id searches customers and groups alike.
  [GRANULARITY.group]: ({world, person}) => {
    const names = new Set(customersSeenBy(world, person).flatMap(one => one.company?.group ?? []));
    return [...names].map((name): Subject => ({
      name,
      accounts: accountsIn({group: name}),
      fields: {customer_id: groupId(name), group_name: name},
    }));
  },
};

/**
 * Derived from the table, so a granularity added to `subjects` also becomes one that requests may
 * name. The keys come out as strings.
 */
const subjectTypes = Object.keys(subjects);

/**
 * A subject without a cost sorts as zero; an undefined value would make the comparison NaN.
 */
const costOf = ({fields}: Subject) => fields.this_period_cost ?? 0;

/** The subjects with the highest costs come first. */
const subjectsIn = (call: Call, type: number) =>
  (subjects[type]?.(call) ?? [])
    .map(({name, fields, accounts}): Subject => ({
      name,
      accounts,
      fields: {customer_item_type: type, ...fields, ...figuresOf(call, accounts)},
    }))
    .toSorted((one, other) => costOf(other) - costOf(one));

const searchSubjects = (call: Call): AnswerTo<typeof dailyGateway.searchCustomer> => {
  const {keyword = '', customer_item_type: type = GRANULARITY.customer} = call.body;
  // The figures of all subjects are worked out before the filter, as the order depends on them.
  // Case is ignored, and an empty keyword matches every name.
  const found = subjectsIn(call, type).filter(({name}) =>
    name.toLowerCase().includes(String(keyword).toLowerCase()),
  );
  const {this_period_start_date, this_period_end_date, last_period_start_date, last_period_end_date} =
    call.body;
  // The total counts all matches before the page is cut. Each item repeats the periods of the
  // request.
  return {
    total: found.length,
    items: cutPage(found, call.body.page, call.body.page_size).map(({fields}): CustomerCostCardData => ({
      ...fields,
      this_period_start_date,
      this_period_end_date,
      last_period_start_date,
      last_period_end_date,
    })),
  };
};

/**
 * The customers for cards that a template adds by itself: the one with the highest costs among the accounts in the
 * report's sum.
 */
const chosenSubjects = (call: Call): AnswerTo<typeof dailyReportApi.getAutoAddCustomer> => {
  // Without a wish for automatic cards the answer is empty before any scope or period is looked
  // at.
  if (!call.body.auto_add?.length) return {items: []};
  // The set compares accounts by identity, so it works only while both lists hold the same account
  // objects.
  const summedUp = new Set(scopeOf(call).accounts);
  // The list is sorted by cost, so the first hit is the highest one that shares an account with
  // the report. With costs of 900, 700 and 500, where the 900 has no account in scope, the 700 is
  // chosen. Its cost covers all its accounts, not just the shared ones.
  const top = subjectsIn(call, call.body.customer_item_type ?? GRANULARITY.customer).find(({accounts}) =>
    accounts.some(account => summedUp.has(account)),
  );
  return {items: top ? [{...top.fields, tag: ['TOP_COST']}] : []};
};

/** The figures of one subject by its id, refused unless the caller's lists contain it. */
const figuresById =
  (field: 'customer_id' | 'company_id', ...types: readonly number[]): Answer =>
  call => {
    // The types are searched in the given order and the first match wins. Ids are compared as
    // text, so 12 and '12' are the same.
    const found = types
      .flatMap(type => subjects[type]?.(call) ?? [])
      .find(({fields}) => String(fields[field]) === String(call.body[field]));
    // An id outside the caller's lists gets the same answer as one that doesn't exist.
    if (!found) throw new Refusal(404, '客户不存在');
    return figuresOf(call, found.accounts);
  };

/** The cards about a project in daily reports. `limit` counts reports, each with all its cards. */
const followLog = (call: Call): AnswerTo<typeof dailyReportApi.getProjectCardList> => {
  const {world, person, body} = call;
  const {dept_id, project_id, cursor, limit = 20, report_date} = body;
  checkView(call, {dept_id});
  // Takes the matching cards out of all modules of a report. It serves twice, to choose the
  // reports and to list their cards, so both agree on what matches.
  const cardsOf = (report: ReturnType<typeof dailyReportsIn>[number]) =>
    report.modules
      .flatMap(({cards}) => cards)
      .filter(({card_type, data}) => card_type === 'project' && String(data['id']) === String(project_id));
  // A report stays if it is of the wanted day, when one is given, if the wanted department stands
  // in its creator's department chain, if it has a matching card and if the caller may read it.
  // Unreadable reports therefore don't show in the total.
  const found = dailyReportsIn(world).filter(
    report =>
      (!report_date || report.day === report_date) &&
      departmentChain(findPerson(report.creatorId)?.department).includes(Number(dept_id)) &&
      cardsOf(report).length > 0 &&
      mayRead(world, person, report),
  );
  // The limit cuts reports, not cards: 20 reports with two matching cards each give 40 items.
  // `total_count` ignores both cursor and limit.
  const shown = reportsAfter(found, cursor).slice(0, Number(limit));
  return {
    total_count: found.length,
    items: shown.flatMap(report => {
      const creator = findPerson(report.creatorId);
      // The number in `card_id` counts the matching cards only. If just the third card of report 7
      // matches, its id is '7-1'.
      return cardsOf(report).map((card, at): ProjectFollowCard => ({
        card_id: `${report.id}-${at + 1}`,
        report_id: report.id,
        report_date: report.day,
        creator_id: report.creatorId,
        creator_name: creator?.name ?? '',
        department_name: departmentPathOf(creator),
        card: JSON.stringify(card),
      }));
    }),
  };
};

/** The number of a group on cards, which has no other one. */
const group: Kind = id => groupNames.some(name => String(groupId(name)) === String(id));

/** The figures on a report's cards, and the cards about a project. */
export const reportCards: Readonly<Record<string, Answer>> = {
  '/daily_report/v2/card/list/': strict(
    {dept_id: seenDepartment, project_id: knownProject, report_date: day, cursor: reportCursor, limit: page},
    followLog,
  ),
  '/daily_report/card/relate/cost/': strict({...cardPeriods, dept_id: seenDepartment}, cost),
  '/daily_report/card/relate/cost_progress/': strict(
    {double_month: [true, false], dept_id: seenDepartment},
    progress,
  ),
  '/daily_report/card/relate/customer/': strict(
    {...cardPeriods, keyword: 'any', customer_item_type: subjectTypes, page, page_size: page},
    searchSubjects,
  ),
  '/daily_report/card/auto/relate/customer/': strict(
    {...cardPeriods, auto_add: ['TOP_COST'], customer_item_type: subjectTypes},
    chosenSubjects,
  ),
  '/daily_report/card/get_company_cost_by_id/': strict(
    {...cardPeriods, company_id: company},
    figuresById('company_id', GRANULARITY.company),
  ),
  '/daily_report/card/get_customer_cost_by_id/': strict(
    {...cardPeriods, customer_id: either(customer, group)},
    figuresById('customer_id', GRANULARITY.customer, GRANULARITY.group),
  ),
};
