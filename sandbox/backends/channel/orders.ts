import {type Answer, type Call, strict} from '../../backend';
import {type Account, accountsBy, isActive} from '../../world/accounts';
import {channelShare} from '../../world/channel';
import {ratioOf} from '../../world/costs';
import {departmentsFor} from './split';
import {comparedCosts} from './period';
import {figuresOf, ownDays} from './known';
import {accountsFor} from './scope';

/** Orders have grown more than what was settled. */
const kinds = [
  {label: '结算', line: 'settled', Name: 'Real', name: 'real', before: 1, newAgents: 0, newCustomers: 1},
  {label: '下单', line: 'orders', Name: 'Order', name: 'order', before: 0.95, newAgents: 2, newCustomers: 3},
] as const;

/** The figures of both kinds of orders. Departments have fewer of them. Every third customer has nothing settled yet. */
function ordersOf(call: Call, accounts: readonly Account[], isWhole: boolean): Record<string, number> {
  const costs = comparedCosts(call);
  const fields = kinds.flatMap(({line, Name, name, before, newAgents, newCustomers}) => {
    const spenders = channelShare(accounts, line);
    const compare = (ask: typeof costs.ofYesterday) => {
      const {cost, before: whole} = ask(spenders);
      return {cost, diff: cost - whole * before, ratio: ratioOf(cost, whole * before) / 100};
    };
    const [total, lastYear] = [compare(costs.ofPeriod), compare(costs.besideLastYear)];
    const yesterday = compare(costs.ofYesterday);
    const active = accounts.filter(one => isActive(one) && (name === 'order' || one.customer.id % 3 > 0));
    const counts = {
      ActiveCustomerNum: [accountsBy('agent', active).length, newAgents],
      ActiveAdvCustomerNum: [accountsBy('customer', active).length, newCustomers],
    };
    return [
      [`total${Name}Amount`, total.cost],
      [`total${Name}AmountQoq`, total.ratio],
      [`total${Name}AmountDiff`, total.diff],
      [`total${Name}AmountYoy`, lastYear.ratio],
      ...(isWhole
        ? [
            [name === 'real' ? 'totalRealAmountLastYearDiff' : 'orderAmountLastYearDiff', lastYear.diff],
            [`yesterday${Name}Amount`, yesterday.cost],
            [`yesterday${Name}AmountQoq`, yesterday.ratio],
            [`yesterday${Name}AmountDiff`, yesterday.diff],
          ]
        : [[`total${Name}AmountYearDiff`, lastYear.diff]]),
      ...Object.entries(counts).flatMap(([count, [value = 0, most = 0]]) => {
        const added = Math.min(value, most);
        return [
          [name + count, value],
          [`${name}${count}Qoq`, value > added ? added / (value - added) : 0],
          [`${name}${count}Diff`, added],
        ];
      }),
    ];
  });
  return Object.fromEntries(fields);
}

const departments = (call: Call) => departmentsFor(call, accountsFor(call));

export const orderRoutes: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/corrib/performance': strict(figuresOf('CORRIB_PERFORMANCE', ownDays), call =>
    ordersOf(call, accountsFor(call), true),
  ),
  'GET /appMetrics/corrib/performance/trend': strict(figuresOf('CORRIB_PERFORMANCE_TREND', ownDays), call => {
    const accounts = accountsFor(call);
    const {byDay} = comparedCosts(call);
    return {
      incomeVOList: kinds.map(({label, line}) => ({
        name: label,
        incomeList: byDay(channelShare(accounts, line)),
      })),
    };
  }),
  'GET /appMetrics/corrib/performance/department': strict(
    figuresOf('CORRIB_DEP_PERFORMANCE', ownDays),
    call => ({
      list: departments(call).map(({name, accounts}) => ({
        departmentName: name,
        ...ordersOf(call, accounts, false),
      })),
    }),
  ),
  'GET /appMetrics/corrib/performance/department/trend': strict(
    figuresOf('CORRIB_DEP_PERFORMANCE_TREND', ownDays),
    call => {
      const {byDay} = comparedCosts(call);
      return {
        list: departments(call).map(({id, name, accounts}) => ({
          departmentId: id,
          name,
          realIncomeVOList: byDay(channelShare(accounts, 'settled')),
          orderIncomeVOList: byDay(channelShare(accounts, 'orders')),
        })),
      };
    },
  ),
  'GET /appMetrics/mcn/performance/department': strict(figuresOf('MCN_DEP_PERFORMANCE', ownDays), call => {
    const {ofPeriod, ofYesterday} = comparedCosts(call);
    return {
      list: departments(call).map(({name, accounts}) => {
        const spenders = channelShare(accounts, 'mcnAds');
        const [total, yesterday] = [ofPeriod(spenders), ofYesterday(spenders)];
        return {
          departmentName: name,
          performanceCost: total.cost,
          performanceCostQoq: total.ratio,
          yesPerformanceCost: yesterday.cost,
          yesPerformanceCostQoq: yesterday.ratio,
        };
      }),
    };
  }),
  'GET /appMetrics/mcn/performance/department/trend': strict(
    figuresOf('MCN_DEP_PERFORMANCE_TREND', ownDays),
    call => {
      const {byDay} = comparedCosts(call);
      return {
        list: departments(call).map(({id, name, accounts}) => ({
          departmentId: id,
          name,
          datePerformanceVOList: byDay(channelShare(accounts, 'mcnAds')).map(({date, amount}) => ({
            date,
            performanceCost: amount,
          })),
        })),
      };
    },
  ),
};
