/*
 * Defines the indexes that projects show and serves their settings, columns, figures and goals. An
 * index has a `read` that picks one number from the `Sums` of some accounts; a column points to an
 * index by key and may pick one part of it. A request for a figure goes from column or goal to
 * index, while `accountsFor` and `sumsFor` supply the numbers. The customer table reads the same
 * columns through `valueOf` and `formatOf`, so a change to an index shows there too.
 */
import type {
  IndexConfigItem,
  IndexSubConfig,
  SingleIndexData,
  SubIndexData,
} from '../../../apps/ka/projects/api';
import type {TargetPeriod} from '../../../apps/ka/projects/model/customerFilter';
import type {ProjectIndex} from '../../../apps/ka/projects/model/indexes';
import type {IndexTarget, ProjectTargetTracking} from '../../../apps/ka/projects/record';
import {type Backend, type Call, type Kind, type KnownFields, strict, needing} from '../../backend';
import {codesOf, knownProject} from '../../kinds/analysis';
import {percent} from '../../world/costs';
import {dayOf, daysOf} from '../../world/dates';
import {CATEGORY, FORMAT, GRANULARITY} from '../../world/enums/projects';
import type {Project} from '../../world/projects';
import {accountsFor, customerFields, incentiveFields, projectOf, type Sums, sumsFor} from './projectSums';

/**
 * The parts of an index: the figure of the chosen period, and below it the change against the
 * period before.
 */
const THIS = 1;
const RATIO = 2;

const sub = (subIndexType: number, subIndexName: string, formatType: number): IndexSubConfig => ({
  subIndexType,
  subIndexName,
  formatType,
  listSupportSort: true,
});

type Index = {
  key: string;
  name: string;
  format: number;
  subs: readonly IndexSubConfig[];
  /** Reads the index of all customers, or one `part` of it. */
  read: (sums: Sums, part?: number) => number | undefined;
  fields?: Partial<IndexConfigItem>;
};

const cost: Index = {
  key: 'cost',
  name: '消耗',
  format: FORMAT.money,
  subs: [sub(THIS, '本期', FORMAT.money), sub(RATIO, '环比', FORMAT.ratio)],
  // Without a part the cost itself is read, so columns 100 and 101 give the same number. Only the
  // ratio can be undefined.
  read: (sums, part) => (part === RATIO ? sums.ratio : sums.cost),
};

const indexes: readonly Index[] = [
  cost,
  {
    key: 'activeCustomer',
    name: '活跃客户',
    format: FORMAT.count,
    subs: [sub(THIS, '本期', FORMAT.count)],
    read: sums => sums.active,
  },
  {
    key: 'merchantCostIndex',
    name: '招商包消耗',
    format: FORMAT.money,
    subs: [sub(THIS, '本期', FORMAT.money)],
    read: sums => sums.brandCost,
    fields: {showCard: false},
  },
  {
    key: 'merchantAmountIndex',
    name: '招商包数量',
    format: FORMAT.count,
    subs: [sub(THIS, '本期', FORMAT.count)],
    read: sums => (sums.brandCost > 0 ? 1 : 0),
    fields: {showCard: false},
  },
  {
    key: 'todayRewardProbabilityIndex',
    name: '今日获奖预估',
    format: FORMAT.plain,
    subs: [sub(THIS, '本期', FORMAT.plain)],
    // The customer table doesn't show this 0: `rowOf` puts the text of the reward chance in its
    // place.
    read: () => 0,
    fields: {showCard: false, customerItemType: [GRANULARITY.account]},
  },
];

const config = indexes.map(({key, name, format, subs, fields}): IndexConfigItem => ({
  indexKey: key,
  name,
  formatType: format,
  showCard: true,
  displayCustomerType: [],
  baseCustomerItemType: [],
  customerItemType: [],
  singleSubIndexConfig: subs,
  cardSubIndexConfig: subs,
  ...fields,
}));

/**
 * `part` is missing in a column that stands for the whole index, and `only` names the one project
 * category that shows the column.
 */
type Column = {indexId: number; indexKey: string; name: string; part?: number; note?: string; only?: number};

export const columns: readonly Column[] = [
  {indexId: 100, indexKey: 'cost', name: '消耗', note: '所选日期内的账户消耗之和'},
  {indexId: 101, indexKey: 'cost', name: '消耗', part: THIS, note: '所选日期内的账户消耗之和'},
  {indexId: 102, indexKey: 'cost', name: '消耗环比', part: RATIO, note: '与上一周期消耗相比的变化'},
  {indexId: 103, indexKey: 'merchantCostIndex', name: '招商包消耗', part: THIS, only: CATEGORY.product},
  {indexId: 104, indexKey: 'merchantAmountIndex', name: '招商包数量', part: THIS, only: CATEGORY.product},
  {
    indexId: 105,
    indexKey: 'todayRewardProbabilityIndex',
    name: '今日获奖预估',
    part: THIS,
    only: CATEGORY.stimulate,
  },
];

/**
 * A product project gets columns 100 to 104, a stimulate project 100 to 102 and 105, and the other
 * categories 100 to 102.
 */
export const columnsOf = ({category}: Project) => columns.filter(({only}) => !only || only === category);

/**
 * An unknown key falls back to the cost, so callers needn't handle a missing index.
 */
const indexOf = (key: string) => indexes.find(one => one.key === key) ?? cost;
const rounded = (value: number) => Math.round(value * 100) / 100;
/**
 * Rounds to two decimals: 12.346 becomes 12.35. Undefined turns into NaN by the default and then
 * into null, which stays in JSON, where an undefined field would be dropped.
 */
export const cents = (value = NaN) => (Number.isNaN(value) ? null : rounded(value));

export const valueOf = ({indexKey, part}: Column, sums: Sums) => cents(indexOf(indexKey).read(sums, part));
/**
 * The format of the part comes first: column 102 is a ratio although its index is money. Column
 * 100 has no part, matches no sub and takes the index's own format.
 */
export const formatOf = ({indexKey, part}: Column) => {
  const {subs, format} = indexOf(indexKey);
  return subs.find(({subIndexType}) => subIndexType === part)?.formatType ?? format;
};

/** An index's figure over all customers that fit the filter. */
const data = (call: Call): SingleIndexData => {
  const column = columns.find(({indexId}) => indexId === Number(call.body?.indexId)) ?? columns[0];
  const index = indexOf(column?.indexKey ?? '');
  // The body itself is the filter here and serves twice: to choose the accounts and to set the
  // period.
  const sums = sumsFor(call, accountsFor(call, call.body), call.body);
  return {
    indexData: cents(index.read(sums, column?.part)),
    cardSubIndexData: index.subs.map(({subIndexType}): SubIndexData => ({
      subIndexType,
      indexData: cents(index.read(sums, subIndexType)),
    })),
  };
};

/** The goals of a salon for the two weeks after it. */
const targets = [
  {
    project: 9002,
    from: '2024-05-01',
    to: '2024-05-14',
    goals: [
      {key: 'cost', target: 60_000_000},
      {key: 'activeCustomer', target: 5},
    ],
  },
];

/**
 * Compares goals with what was reached. The request's filter narrows the accounts, but the dates
 * come from the goal, so days sent in the request don't count. A project without goals gets an
 * empty list.
 */
const overview = (call: Call): readonly ProjectTargetTracking[] => {
  const project = projectOf(call.body?.projectId);
  const today = dayOf(call.world.now());
  const accounts = accountsFor(call, call.body);
  return targets
    .filter(one => one.project === project.id)
    .map(({from, to, goals}): ProjectTargetTracking => {
      const sums = sumsFor(call, accounts, {
        projectId: project.id,
        thisPeriodStartDate: from,
        thisPeriodEndDate: to,
      });
      // Days gone by, capped at the last day: on 7 May 7 of 14 have passed, and on 20 May the
      // earlier 14 May is used, which gives all 14. The day strings compare in calendar order
      // because the year comes first, then month and day.
      const passed = daysOf({from, to: today < to ? today : to}).length;
      return {
        timeProgress: rounded(percent(passed, daysOf({from, to}).length)),
        targetStartDate: from,
        targetEndDate: to,
        indexTargetVoList: goals.map(({key, target}): IndexTarget => {
          // Read without a part, so this is the figure of the period itself. `progress` is its
          // share of the target: 15,000,000 of 60,000,000 is a quarter. A missing figure counts as
          // 0 there.
          const value = indexOf(key).read(sums);
          return {
            indexKey: key,
            subIndexType: THIS,
            progress: rounded(percent(value ?? 0, target)),
            indexData: value,
            target,
            targetFormatType: indexOf(key).format,
          };
        }),
      };
    });
};

/** One of the project's own figures. */
const projectIndex: Kind = (id, _, {projectId}) =>
  columnsOf(projectOf(projectId)).some(({indexId}) => String(indexId) === String(id));

/** The fields of the customers' filter, and those for a salon's audience. */
const figureFields: KnownFields = {
  ...customerFields,
  ...incentiveFields,
  customerType: codesOf('CUSTOMER_TYPE'),
  industryTagList: codesOf('CONSUME_GOODS_INDUSTRY_TAG'),
};

/** The figures that projects show. */
export const projectIndexes: Backend['routes'] = {
  'GET /index/config/v2': strict({}, () => config),
  'GET /index/list/v2': strict({projectId: knownProject}, ({query}) =>
    columnsOf(projectOf(query['projectId'])).map(({indexId, indexKey, name, part, note}): ProjectIndex => ({
      indexId,
      indexKey,
      name,
      singleSubIndexType: part,
      cardSubIndexType: part ? undefined : [THIS, RATIO],
      questionMark: note,
    })),
  ),
  'POST /index/data/v2': needing(
    ['projectId', 'customerItemType', 'indexId'],
    strict({...figureFields, indexId: projectIndex}, data),
  ),
  'GET /index/target/list': strict({projectId: knownProject}, ({query}) =>
    targets
      .filter(({project}) => String(project) === query['projectId'])
      .map(({from, to}): TargetPeriod => ({startTime: from, endTime: to})),
  ),
  'POST /index/target/overview': strict(figureFields, overview),
};
