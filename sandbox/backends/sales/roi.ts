/*
 * Works out the return on advertising for a product from its price, costs and percentages.
 * `calculate` reckons with the average customer's order, and `fields` supplies both the names that
 * a request needs and the kinds of their values.
 */
import type {RoiResult} from '../../../apps/ka/app/api';
import {type Answer, type Call, type Kind, Refusal, strict, needing} from '../../backend';

/** The results of a product's advertising, from its price, its costs and shares in percent. */
const calculate = ({body}: Call): RoiResult => {
  // Missing or unreadable numbers count as 0.
  const number = (name: string) => Number(body?.[name]) || 0;
  const share = (name: string) => number(name) / 100;
  const price = number('product_avg_price_per_customer');
  if (price <= 0) throw new Refusal(400, '请填写客单价');
  // With returns of 10% before and 20% after sending, 0.9 is sent and 0.72 kept, so a price of 100
  // brings an income of 72.
  const sent = 1 - share('return_rate_pre_sale');
  const returned = share('return_rate_post_sale');
  const kept = sent * (1 - returned);
  const income = price * kept;
  const commissions =
    income * (share('platform_commission_percentage') + share('corrib_commission_percentage'));
  // What remains for advertising after all costs and the wanted profit. Sending is paid for
  // whatever is sent, returning only for what comes back. With a cost of 30, commissions of 5%,
  // fees of 5 each and a profit of 10%, 34.2 of the 72 remain, a ROI of 2.11.
  const advertising =
    income -
    number('product_avg_cost') * kept -
    commissions -
    number('deliver_express_fee') * sent -
    number('return_express_fee') * sent * returned -
    income * share('expect_total_profit_rate');
  // Keeps both divisions below from a divisor of zero.
  if (income <= 0 || advertising <= 0) throw new Refusal(400, '当前成本下无法达到预期利润率');
  return {
    roi: (income / advertising).toFixed(2),
    take_rate: (((commissions + advertising) / income) * 100).toFixed(2),
    product_profit_rate: (((price - number('product_avg_cost')) / price) * 100).toFixed(2),
  };
};

const figure: Kind = value => Number.isFinite(Number(value));
/** The price less the product's cost, in percent of the price. */
const profitRate: Kind = (value, _, {product_avg_price_per_customer: price, product_avg_cost: cost}) =>
  Number(value) === (price > 0 ? Number((((price - cost) / price) * 100).toFixed(2)) : 0);

const fields = {
  product_avg_price_per_customer: figure,
  product_avg_cost: figure,
  deliver_express_fee: figure,
  return_express_fee: figure,
  platform_commission_percentage: figure,
  corrib_commission_percentage: figure,
  return_rate_pre_sale: figure,
  return_rate_post_sale: figure,
  expect_total_profit_rate: figure,
  product_profit_rate: profitRate,
};

export const roi: Readonly<Record<string, Answer>> = {
  '/analysis/common/roi_calculation/': needing(Object.keys(fields), strict(fields, calculate)),
};
