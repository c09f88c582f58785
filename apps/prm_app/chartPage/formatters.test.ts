/*
 * Checks the formatters as the chart page gets them, as source text. The helper below builds each
 * function anew from its text, outside the module, so a formatter that leaned on an import or a
 * constant of its module would throw here. The last test takes the same path through
 * convertFunction.
 */
import {expect, it} from 'vitest';
import {convertFunction} from './convertFunction';
import {
  formatMoneyStr,
  formatStandardLineChartValue,
  formatXAsixLabel,
  formatYAxisLabelStr,
} from './formatters';

/** As the page does: nothing of the app is there. */
const run = (source: unknown, ...values: unknown[]) =>
  new Function('values', `return (${String(source)})(...values)`)(values);

// The unit is chosen before rounding: 99,995 / 10,000 = 9.9995, whose decimals round up to 1 and
// carry into 10万, and 99,999,999.5 stays in 万 as 10,000.
it.each([
  [123_456_789, '1.23亿'],
  [99_995, '10万'],
  [99_999_999.5, '10,000万'],
  [1_234_567, '123.46万'],
  [5000, '5,000元'],
  [0, '0元'],
  [-50_000, '-50,000元'],
  ['123', '0元'],
  [Number.NaN, '0元'],
])('writes %s in the chart page as %s', (amount, text) => {
  expect(run(formatMoneyStr, amount)).toBe(text);
});

it('writes each value by its key, which may be any name', () => {
  // Holds quotes, a backtick and a comment mark, which would break the source if they weren't
  // escaped as JSON text.
  const name = `"]) || alert('${'`'}') //`;
  const tip = formatYAxisLabelStr({moneyKeys: [name], ratioKeys: ['rate']});
  expect([run(tip, 12_345, name), run(tip, 12.34, 'rate'), run(tip, null, 'rate')]).toEqual([
    '1.23万',
    '12.34%',
    '-',
  ]);
  const line = formatStandardLineChartValue({moneyKeys: ['own'], emptyKeys: [name]});
  expect([run(line, 12_345, 'own'), run(line, 12_345, name)]).toEqual(['1.23万', '']);
});

it('sends functions as texts and the rest as it is', () => {
  const sent = convertFunction({
    xAxis: {axisLabel: {formatter: formatXAsixLabel}},
    padding: [8, 60],
    more: null,
  });
  expect(sent).toEqual({xAxis: {axisLabel: {formatter: expect.any(String)}}, padding: [8, 60], more: null});
  const {formatter} = (sent as {xAxis: {axisLabel: {formatter: string}}}).xAxis.axisLabel;
  expect([run(formatter, '05-01', 0, {isFirst: true}), run(formatter, '05-02', 1, {})]).toEqual([
    '05-01',
    '',
  ]);
});
