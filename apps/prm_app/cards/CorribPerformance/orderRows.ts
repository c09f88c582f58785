/*
 * Picks one row out of an answer that holds settled and ordered amounts side by side. The table of
 * sources gives the base field names for each kind, and orderRow reaches the related fields by
 * adding a suffix, so both kinds end in one row shape.
 */
import type {CorribPerformance} from '../../api';

/**
 * yearDiff is spelled out because its two names follow no common pattern: one keeps "total" at its
 * start, the other has none.
 */
const sources = {
  结算: {
    total: 'totalRealAmount',
    yesterday: 'yesterdayRealAmount',
    agents: 'realActiveCustomerNum',
    customers: 'realActiveAdvCustomerNum',
    yearDiff: 'totalRealAmountLastYearDiff',
  },
  下单: {
    total: 'totalOrderAmount',
    yesterday: 'yesterdayOrderAmount',
    agents: 'orderActiveCustomerNum',
    customers: 'orderActiveAdvCustomerNum',
    yearDiff: 'orderAmountLastYearDiff',
  },
} as const;

/** The settled or the ordered amounts, which come in one answer. */
export function orderRow(data: CorribPerformance, name: keyof typeof sources) {
  // For 下单, total is "totalOrderAmount", so totalRatio reads totalOrderAmountQoq.
  const {total, yesterday, agents, customers, yearDiff} = sources[name];
  return {
    name,
    totalCost: data[total],
    totalRatio: data[`${total}Qoq`],
    totalCostDiff: data[`${total}Diff`],
    totalAmountYoy: data[`${total}Yoy`],
    totalAmountYoyDiff: data[yearDiff],
    yesCost: data[yesterday],
    yesRatio: data[`${yesterday}Qoq`],
    yesCostDiff: data[`${yesterday}Diff`],
    customerNumber: data[agents],
    customerNumberRatio: data[`${agents}Qoq`],
    customerNumberDiff: data[`${agents}Diff`],
    advCustomerNumber: data[customers],
    advCustomerNumberRatio: data[`${customers}Qoq`],
    advCustomerNumberDiff: data[`${customers}Diff`],
  };
}
export type OrderRow = ReturnType<typeof orderRow>;
