import {expect, it} from 'vitest';
import {profitRateOf, requestOf, takeFigure} from './inputs';

it('sends "0" for all that nobody has filled in', () => {
  const empty = requestOf({});
  expect([Object.keys(empty).length, new Set(Object.values(empty))]).toEqual([10, new Set(['0'])]);
  expect(
    requestOf({product_avg_price_per_customer: '200', product_avg_cost: '80', return_express_fee: '.'}),
  ).toMatchObject({
    product_avg_price_per_customer: '200',
    return_rate_pre_sale: '0',
    return_express_fee: '0',
    product_profit_rate: '60.00',
  });
});

it.each([
  ['', '80', ''],
  ['.', '', ''],
  ['3', '', '100.00'],
  ['3', '.', '100.00'],
  ['3', '4', '-33.33'],
])('finds the profit of a price %j at a cost %j: %j', (price, cost, rate) => {
  expect(profitRateOf({product_avg_price_per_customer: price, product_avg_cost: cost})).toBe(rate);
});

it.each([
  ['12.5', '12.5'],
  ['.', '.'],
  [' 1,234.5', '1234.5'],
  ['-1', undefined],
  ['1.2.3', undefined],
  ['1e5', undefined],
])('takes %j as the figure %j', (typed, figure) => expect(takeFigure(typed)).toBe(figure));
