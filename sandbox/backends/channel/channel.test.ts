/*
 * Checks the channel figures against each other and against known sums, in a world whose clock
 * stands still. The requests go straight to the handlers, without a server, but the handlers' own
 * checks of the query still run. Most cases ask for a total and then for several breakdowns of it,
 * and expect the same sum. Fixed amounts pin the made-up data itself, so a change to the accounts
 * or to the shares shows up here.
 */
import {expect, it} from 'vitest';
import {createWorld} from '../../world';
import {findPerson} from '../../world/people';
import {figures} from '.';

/**
 * The costs so far depend on the time of day, so moving this clock changes the amounts expected
 * for today.
 */
const world = createWorld(() => Date.parse('2024-05-15T15:35:00+08:00'));
const LEADER = 1000002;
const ask = (path: string, person: number, asked: Record<string, string> = {}): any => {
  // Who leads departments always names one; only scores of one's own have none.
  const isOfTeam = person === LEADER && !asked['chooseSalesId'] && !path.includes('/study/');
  // What a case asks for comes last and therefore replaces the default department.
  const query = {...(isOfTeam && {deptId: '120400'}), ...asked};
  const answer = figures[`GET ${path}`];
  if (!answer) throw new Error(`Nobody answers ${path}`);
  // The call holds only the fields given here, and the cast hides the rest from the type check. A
  // handler that begins to read another field of the call would find it undefined.
  return answer({world, path, person: findPerson(person), query} as never);
};

it('breaks the GMV of a scope down into parts of the same sum', () => {
  const [leader, salesperson] = [1000002, 1000051];
  const gmv = ask('/appMetrics/corrib/gmv', leader);
  const hours: {performanceCost: number}[] = gmv.performanceList;
  // The total and the sum of its hours are compared with the same amount, so neither can drift
  // alone.
  expect([gmv.realtimeGmvCost, hours.reduce((sum, {performanceCost}) => sum + performanceCost, 0)]).toEqual([
    expect.closeTo(609_180),
    expect.closeTo(609_180),
  ]);
  // Whatever the dimension, the rows have to add up to the GMV of the whole scope.
  for (const dimension of ['2', '3', '4', '6']) {
    const {detailVOList} = ask('/appMetrics/corrib/gmv/detail', leader, {dimension});
    const sum = detailVOList.reduce((total: number, row: any) => total + row.realtimeGmvCost, 0);
    expect(sum).toBeCloseTo(609_180);
  }
  // Narrowed to one agent, the table by agent and the table by team must still agree. This shows
  // that the filter works before the grouping.
  const [ofAgent, ofTeams] = ['6', '2'].map(dimension =>
    ask('/appMetrics/corrib/gmv/detail', leader, {dimension, agentCompanyId: '6012'}).detailVOList.reduce(
      (total: number, row: any) => total + row.realtimeGmvCost,
      0,
    ),
  );
  expect(ofTeams).toBeCloseTo(ofAgent);
  const own = ask('/appMetrics/corrib/gmv', salesperson).realtimeGmvCost;
  // The comparison is exact: a leader who picks a salesperson sees the very figure that the
  // salesperson sees.
  expect(own).toBe(
    ask('/appMetrics/corrib/gmv', leader, {chooseSalesId: String(salesperson)}).realtimeGmvCost,
  );
  // Naming a department is refused for a salesperson, even one that the leader may ask for.
  expect(() => ask('/appMetrics/corrib/gmv', salesperson, {deptId: '120400'})).toThrow(
    'Unknown value of deptId',
  );
});

// Each row holds the query, the expected amount, and the ratios to the period before and to last
// year as fractions. The custom range ends five days after the clock's date.
it.each([
  [{dateDimension: 'LAST_7_DAYS'}, 2_781_560, -0.0216, 0.3978],
  [{dateDimension: 'THIS_MONTH'}, 5_624_400, 0.2366, 0.4132],
  [
    {dateDimension: 'CUSTOM_TIME_RANGE', startDate: '2024-05-14', endDate: '2024-05-20'},
    406_120,
    0.1778,
    0.4286,
  ],
])('compares the orders of %o with earlier ones, also by department', (period, settled, ratio, lastYear) => {
  const performance = ask('/appMetrics/corrib/performance', 1000002, period);
  // Dividing by the expected amount makes the tolerance relative: three digits allow 0.0005, which
  // is about 1,391 on 2,781,560.
  expect(performance.totalRealAmount / settled).toBeCloseTo(1, 3);
  expect(performance.totalRealAmountQoq).toBeCloseTo(ratio, 3);
  expect(performance.totalRealAmountYoy).toBeCloseTo(lastYear, 3);
  const {list} = ask('/appMetrics/corrib/performance/department', 1000002, period);
  const sum = list.reduce((total: number, row: any) => total + row.totalOrderAmount, 0);
  expect(sum).toBeCloseTo(performance.totalOrderAmount);
});

it('splits the consumption into the same sum by category, department, person, agent, customer and industry', () => {
  const period = {dateDimension: 'THIS_MONTH'};
  const total = ask('/appMetrics/product/performance', 1000002, period).totalPerformanceCost;
  expect(total).toBeCloseTo(140_610_000);
  const sumOf = (rows: readonly {performanceCost: number}[]) =>
    rows.reduce((sum, {performanceCost}) => sum + performanceCost, 0);
  const {performanceList} = ask('/appMetrics/product/category/performance', 1000002, period);
  // The list holds two breakdowns at once, which share type 4. Each adds up to the total alone, so
  // a sum over all rows would count costs twice.
  for (const types of [
    [1, 2, 3, 4, 5],
    [4, 6, 7],
  ])
    expect(sumOf(performanceList.filter(({type}: any) => types.includes(type)))).toBeCloseTo(total);
  for (const type of ['1', '2', '4', '5'])
    expect(sumOf(ask('/appMetrics/product/performance/detail', 1000002, {...period, type}).list)).toBeCloseTo(
      total,
    );
  expect(sumOf(ask('/appMetrics/department/performance/table', 1000002, period).list)).toBeCloseTo(total);
  const industries = ask('/appMetrics/industry/performance/table', 1000002, period).performanceList;
  expect(sumOf(industries)).toBeCloseTo(total);
  // Several industries are passed as a JSON array in one string. The table then shows these second
  // industries only.
  const second = {...period, secondIndustryIds: '[190101,190102]'};
  expect(
    ask('/appMetrics/industry/performance/table', 1000002, second).performanceList.map((row: any) => [
      row.secondIndustryName,
      Math.round(row.performanceCost),
    ]),
  ).toEqual([
    ['护肤', 8_785_500],
    ['彩妆', 7_728_000],
  ]);
});

// Each row names who asks, for which scope, and the names expected in order, the higher department
// before the one beside it.
it.each([
  [1000002, {deptId: '130112'}, ['渠道一部', '华东渠道组']],
  [1000002, {chooseSalesId: '1000051'}, ['华东渠道组']],
  [1000051, {}, ['华东渠道组']],
  [1000002, {deptId: '130112', highLevel: 'false'}, ['华东渠道组']],
])('compares %s with %o', (person, scope, names) => {
  // The scope is spread last so that a case can switch off a level, as the last row does with
  // `highLevel`.
  const {performanceList} = ask('/appMetrics/product/performance/comparison', person, {
    dateDimension: 'LAST_7_DAYS',
    highLevel: 'true',
    sameLevel: 'true',
    ...scope,
  });
  expect(performanceList.map(({name}: any) => name)).toEqual(names);
});

it("divides MCN institutions' orders by whatever the caller goes down to", () => {
  const leader = 1000002;
  const period = {dateDimension: 'LAST_7_DAYS'};
  const received = ask('/appMetrics/mcn/order/receive', leader, period);
  // The institutions' orders come to the same amount as the channel's orders of the last seven
  // days in the earlier case.
  expect(received.receiveOrderVO.totalCost / 2_781_560).toBeCloseTo(1, 3);
  for (const dimension of ['2', '3', '4', '7', '8']) {
    const {detailAmountList} = ask('/appMetrics/mcn/order/receive/detail', leader, {...period, dimension});
    const sum = detailAmountList.reduce((total: number, row: any) => total + row.orderRealAmount, 0);
    expect(sum / received.receiveOrderVO.totalCost).toBeCloseTo(1);
  }
  // Filters for the institution and the salesperson are combined with a dimension that lists
  // single creators.
  const query = {dimension: '7', mcnPgcName: '星岸机构01', channelSalesId: '1000051'};
  const {detailVOList} = ask('/appMetrics/mcn/order/realtime/detail', leader, query);
  // Rows may have more fields than those named, but there must be exactly two of them.
  expect(detailVOList).toMatchObject([
    {name: '星岸达人01-001', orderRealAmount: 54_021.6, yesterdayAmountQoq: 0.2},
    {name: '星岸达人01-002', orderRealAmount: 54_021.6, yesterdayAmountQoq: 0.2},
  ]);
});

it('ranks agents and customers, those of one side below a row of the other', () => {
  const period = {dateDimension: 'LAST_7_DAYS'};
  const rowsOf = (path: string, query: Record<string, string>) => {
    const answer = ask(`/appMetrics/performance/${path}`, 1000002, {...period, ...query});
    // The answers for agents and for customers differ in the name of the list and of the row, so
    // both are tried.
    return (answer.companyPerformanceList ?? answer.performanceList).map((row: any) => [
      row.firstAgentCompanyName ?? row.customerName,
      row.yesPerformanceCost,
    ]);
  };
  const sort = {sortBy: 'YES_PERFORMANCE_COST', sortType: 'ASCEND'};
  // Without a sort order the highest cost comes first. The second agent's 283,000 is the sum of
  // its two customers below, 141,000 and 142,000.
  expect(rowsOf('agent', {}).slice(0, 2)).toEqual([
    ['启航代理01', 7_260_000],
    ['启航代理12', 283_000],
  ]);
  expect(rowsOf('customer', {...sort, firstAgentCompanyId: '6012'})).toEqual([
    ['渠道客户141', 141_000],
    ['渠道客户142', 142_000],
  ]);
  // 8520 is 6 percent of this customer's 142,000. Filtered by customer, the agent's row counts
  // that customer alone.
  expect(rowsOf('agent/corrib', {customerName: '渠道客户142'})).toEqual([['启航代理12', 8520]]);
  // The text searched for is part of both customers' names; together with the industry, one
  // remains.
  expect(rowsOf('customer/corrib', {searchName: '客户14', firstIndustryId: '1901'})).toEqual([
    ['渠道客户142', 8520],
  ]);
});

it("divides today's costs by line of business, hour and agent, and counts the customers whom agents have reached", () => {
  const leader = 1000002;
  const {realtimeCost, bizPerformanceVOList} = ask('/appMetrics/today/performance', leader);
  const {performanceTrendVOList} = ask('/appMetrics/today/performance/trend', leader);
  const {detailVOList} = ask('/appMetrics/today/performance/detail', leader, {dimension: '6'});
  const sumOf = (rows: readonly any[], key: string): number => rows.reduce((sum, row) => sum + row[key], 0);
  expect(realtimeCost).toBeCloseTo(6_091_800);
  expect(sumOf(bizPerformanceVOList, 'realtimeCost')).toBeCloseTo(realtimeCost);
  // The trend comes as several lists of hours, which are joined before they are summed.
  const hours = performanceTrendVOList.flatMap(({performanceList}: any) => performanceList);
  expect(sumOf(hours, 'performanceCost')).toBeCloseTo(realtimeCost);
  expect(sumOf(detailVOList, 'realtimeCost')).toBeCloseTo(realtimeCost);

  // The numbers are read in the order of the answer's fields, so reordering those fields breaks
  // the expectation.
  const funnel = (query: Record<string, string>) =>
    Object.values(ask('/appMetrics/smb/self-customer-connection/funnel', leader, query));
  // Of 200 customers, 80 percent reach the second step, 50 percent the third and 20 percent the
  // last.
  expect(funnel({agentCompanyIds: '[6001,6002]'})).toEqual([200, 160, 100, 40]);
  // An empty list of agents sets no limit: it gives 1200 customers, with the same proportions as
  // above.
  expect(funnel({agentCompanyIds: '[]'})).toEqual([1200, 960, 600, 240]);
});

it('divides what is spent for a task among the departments, and what is spent on ads among agents and customers', () => {
  const leader = 1000002;
  const period = {dateDimension: 'THIS_QUARTER'};
  const tasks = {...period, performanceTaskTab: 'DEFAULT_TAB'};
  const sumOf = (rows: readonly any[], name: string) => rows.reduce((sum, row) => sum + row[name], 0);
  const task = ask('/appMetrics/performance/task', leader, tasks);
  const {detailList} = ask('/appMetrics/performance/task/detail', leader, tasks);
  expect(sumOf(detailList, 'performanceCost')).toBeCloseTo(task.performanceCost);
  expect(task.targetPerformanceCostRate).toBe(0.42698);

  // The days' costs added up are the measure for both tables that follow.
  const whole = sumOf(
    ask('/appMetrics/advertising2/performance', leader, period).performanceList,
    'selfOpCost',
  );
  const list = (query: object) =>
    ask('/appMetrics/advertising2/performance/detail', leader, {...period, ...query}).detailVOList;
  for (const dimension of ['3', '6']) expect(sumOf(list({dimension}), 'selfOpCost') / whole).toBeCloseTo(1);
  // Limited to one agent, the table lists that agent's customers, highest cost first.
  expect(list({dimension: '3', agentCustomerName: '启航代理12'}).map(({name}: any) => name)).toEqual([
    '渠道客户142',
    '渠道客户141',
  ]);
});

it('counts the scores of teams, and of people where there are none', () => {
  const namesOf = (deptId: string) =>
    ask('/appMetrics/score/team/detail', 1000002, {deptId}).teamTotalScoreVOS.map(
      ({departmentName, channelSalesName}: Record<string, string>) => departmentName ?? channelSalesName,
    );
  // A department with teams below it is listed by team; the next one has none and is listed by
  // person.
  expect(namesOf('130101')).toEqual(['华东渠道组', '华南渠道组']);
  expect(namesOf('130111')).toContain('孙悦');
});

it('lists as many courses as the score says are still to be done', () => {
  // Both rows fit a score of 25 for a course and 100 for all: 25 leaves three courses, 50 leaves
  // two.
  for (const [person, score, left] of [
    [1000002, 25, 3],
    [1000051, 50, 2],
  ] as const) {
    expect(ask('/appMetrics/score/study/personal', person).demandScore).toBe(score);
    expect(ask('/appMetrics/score/study/not_complete_course', person).list).toHaveLength(left);
  }
});
