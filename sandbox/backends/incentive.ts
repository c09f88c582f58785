import type {
  ForewarningMetric,
  ManagementAnswer,
  ManagementDimension,
  ManagementMetric,
} from '../../apps/ostrel_biz_app/api/management';
import {type Backend, type Call, businessEnvelope, Refusal, strict, needing} from '../backend';
import {seenDepartment} from '../kinds/business';
import type {World} from '../world';
import {type Account, accountsBy, accountsByDepartment, accountsIn, isActive} from '../world/accounts';
import {costsAt} from '../world/costs';
import {addDays, type Day, monthStart, type Period, spanStart} from '../world/dates';
import {childrenOf} from '../world/departments';

/** The `type` of the frequencies for performance boards. */
const MUST_SEE = 7;
const frequencies = [
  {id: 1, name: '月度', months: 1},
  {id: 2, name: '季度', months: 3},
];

/** The departments with a performance board, and the numbers of yesterday's warnings. */
const boards: Readonly<Record<number, {answered: number; open: number}>> = {
  120301: {answered: 2, open: 1},
  120302: {answered: 1, open: 0},
};

const [MONEY, NUMBER, PERCENT, CHANGE] = [1, 2, 3, 4];
const FIRST_METRIC = 4_060_100;

/** The month or quarter up to yesterday, and as many days of the one before. */
function periodsOf(months: number, today: Day): [Period, Period] {
  const yesterday = addDays(today, -1);
  const first = spanStart(yesterday, months);
  const before = monthStart(first, -months);
  const days = Math.round((Date.parse(yesterday) - Date.parse(first)) / 86_400_000);
  return [
    {from: first, to: yesterday},
    {from: before, to: addDays(before, days)},
  ];
}

/** A department's performance board for a month or a quarter. */
export function boardOf(world: World, id: unknown, frequency: unknown): ManagementAnswer | undefined {
  const feedback = boards[Number(id)];
  if (!feedback) return undefined;
  const chosen = frequencies.find(one => String(one.id) === String(frequency));
  if (!chosen) throw new Refusal(400, '考核周期不存在');

  const costs = costsAt(world.now());
  const [period, former] = periodsOf(chosen.months, costs.today);
  const accounts = accountsIn({department: Number(id)});
  const costMetric = (metric_name: string, among: readonly Account[], at: number): ManagementMetric => {
    const {cost, before, ratio} = costs.between(among, period, former);
    return {
      metric_id: FIRST_METRIC + at,
      metric_name,
      tag: chosen.name,
      sub_metric_infos: [
        {display_pattern_code: MONEY, value: cost},
        {name: '上周期', display_pattern_code: MONEY, value: before},
        {name: '环比', display_pattern_code: CHANGE, value: ratio},
      ],
    };
  };
  const customers = accountsBy('customer', accounts);
  const active = customers.filter(customer => customer.accounts.some(isActive));
  return {
    department_id: Number(id),
    show_manage_board: true,
    expand: false,
    can_update_setting: true,
    data_output_time: `${costs.yesterday} 08:00:00`,
    forewarning_metrics: accountsByDepartment(Number(id))
      .map((group, at) => ({group, at, ...costs.soFar(group.accounts)}))
      .filter(({diff}) => diff < 0)
      .map(({group, at, diff, ratio}): ForewarningMetric => ({
        metric_id: FIRST_METRIC + 50 + at,
        metric_name: group.name,
        forewarning_tip: '实时消耗低于昨日同期',
        sub_metric_infos: [
          {display_pattern_code: MONEY, value: diff},
          {display_pattern_code: PERCENT, value: ratio},
        ],
      })),
    department_trace_metrics: [
      costMetric('总消耗', accounts, 1),
      ...accountsBy('product', accounts.filter(isActive)).map(({name, accounts: among}, at) =>
        costMetric(`${name}消耗`, among, at + 2),
      ),
    ],
    behave_process_metrics: [
      {
        metric_id: FIRST_METRIC + 20,
        metric_name: '活跃客户数',
        sub_metric_infos: [
          {display_pattern_code: NUMBER, value: active.length},
          {name: '全部客户', display_pattern_code: NUMBER, value: customers.length},
          {name: '下属小组', display_pattern_code: NUMBER, value: childrenOf(Number(id)).length},
        ],
      },
    ],
    forewarning_feedback_record: {
      forewarning_problem: feedback.answered + feedback.open,
      forewarning_feedback: feedback.answered,
      forewarning_no_feedback: feedback.open,
    },
  };
}

const board = ({body, world}: Call): ManagementAnswer => {
  const {department_id: id, frequency} = body;
  return boardOf(world, id, frequency) ?? {department_id: id, show_manage_board: false};
};

/** The figures by which leaders are measured. */
export const incentive: Backend = {
  name: 'incentive',
  roots: ['/prod/sales/apps/incentivetool/backend', '/test/sales/apps/incentivetool/backend'],
  settings: {performancePages: '{pages}'},
  needs: 'session',
  logsBodies: true,
  ...businessEnvelope(0, 'message'),
  routes: {
    'POST /appraisal/frequency': strict({type: [MUST_SEE]}, () =>
      frequencies.map(({id, name}): ManagementDimension => ({id, name, default_select: id === 1})),
    ),
    'POST /appraisal/home_page': strict(
      {frequency: frequencies.map(({id}) => id), department_id: seenDepartment},
      needing(['department_id', 'frequency'], board),
    ),
  },
};
