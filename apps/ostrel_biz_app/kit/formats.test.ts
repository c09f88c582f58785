/*
 * Pins down the texts that the kit's formatters write. The table takes most formatters out of the
 * map by their numeric codes, so a code that moves to another format fails here too. The tests
 * after it cover the cutting of decimals, the splitting of figures from units, and department
 * names.
 */
import {formatPercent, formatPercentForFixed2, formatThousands, keepDecimals} from '@library/shared/format';
import {expect, it} from 'vitest';
import * as kit from '.';

/** By the back end's codes. */
const {FORMAT_TYPE_MAP: byCode} = kit;

// A row holds a name, a formatter and its cases, with the expected text as the key and the input
// as the value. A text can therefore stand only once in a row.
it.each([
  [
    'amounts',
    kit.formatMoney,
    {
      '1.23亿': 123456789,
      '1亿': 1e8,
      '9,999.99万': 99999999,
      '1.50万': 15000,
      '1.23万': '12345',
      '-1.23万': -12345,
      '9,999元': 9999.99,
      '-0元': -0.5,
      '': 'abc',
    },
  ],
  ['overall amounts', byCode[3].formatter, {'1万': 12345, '9,999万': 99999999}],
  ['amounts to the cent', byCode[7].formatter, {'1,234.50元': 1234.5, '1,234元': 1234}],
  [
    'short amounts',
    kit.formatMoney2TenThousand,
    {'1.5w': 15000, '2w': 20000, '1.2w': '12345', '9,999': 9999},
  ],
  ['counts', byCode[12].formatter, {'5万': 56789, '999': 999}],
  [
    'percentages',
    formatPercent,
    {'0.05': 0.05, '0.1': 0.123, '5.6': 5.678, '10.0': 9.996, '12,345': 12345.6, '3.0': '3.0', '0': '0.00'},
  ],
  ['tiny percentages', formatPercent, {'0.00': 1.5e-7}],
  ['exact percentages', formatPercentForFixed2, {'5.00': 5, '5.68': 5.678, '1,234.57': 1234.567, '': null}],
  ['groups of digits', formatThousands, {'1,234.5,678': 1234.5678, '0': 0, '': undefined}],
  ['percentages with their sign', byCode[4].formatter, {'12.30%': 12.3}],
  ['texts', byCode[5].formatter, {稳定: '稳定', '': undefined}],
  ['big numbers', byCode[11].formatter, {'1,234,567': 1234567.89}],
  ['basis points', byCode[10].formatter, {'12.30‱': 12.3}],
  ['hours', byCode[13].formatter, {'1.50h': 1.5}],
  ['fractions', byCode[14].formatter, {'12.34%': 0.1234, '%': 'abc'}],
  ['whole numbers', byCode[2].formatter, {'3': 2.5, '-3': -2.5}],
] as const)('writes %s', (_name, format, cases) => {
  // Keys like '999' move to the front of an object, but `Object.values` and `Object.keys` share
  // that order, so inputs and texts still pair up.
  const written = Object.values(cases).map(value => format(value as never));
  expect(written).toEqual(Object.keys(cases));
});

// Multiplying by 100 and truncating would fail here: 0.29 * 100 is just below 29 and would give
// 0.28. Negative values are cut towards zero.
it('cuts decimals exactly', () => {
  expect([keepDecimals(0.29, 2), keepDecimals(4.35, 2), keepDecimals(-1.239, 2)]).toEqual([
    0.29, 4.35, -1.23,
  ]);
});

it('takes figures and units apart', () => {
  const consumption = [123456, 100000, 15000, 5000, 123456789, -5000, 0, '123', 3].map(value => {
    const {value: figure, unit} = kit.formatConsumeData(value);
    return figure + unit;
  });
  // Decimals are cut to two but not padded: 15000 is 1.5, while 100000 divides evenly and gets
  // "00". Zero and the text '123' count as missing but keep the unit, and 3 is 0.0003, cut to
  // 0.00.
  expect(consumption).toEqual([
    '12.34万',
    '10.00万',
    '1.5万',
    '0.5万',
    '1.23亿',
    '-0.5万',
    '--万',
    '--万',
    '0.00万',
  ]);
  expect(kit.formatConsumeData(5000, true, false)).toEqual({value: '5,000.00', unit: '元'});
  // This one rounds down, so -1.2345 becomes -1.24, where `formatMoney` cuts it to -1.23.
  expect(kit.formatMoneyRecord(-12345)).toEqual({value: '-1.24', unit: '万', sourceVal: -12345});
  expect(kit.formatMoneyRecord('12')).toEqual({value: '--'});
  expect(kit.formatRadioWithInfinity(-999999999900).value).toBe('-∞');
  // The text loses the minus, which remains in `sourceVal`.
  expect(kit.formatRadio(-5)).toEqual({value: '5.00%', sourceVal: -5});
  expect(kit.formatNumberWithComma(1234567.5678).value).toBe('1,234,567.5678');
  expect(kit.splitNumUnit(12345, kit.formatQuantity)).toEqual(['1', '万']);
  // Without a digit there is no place to split, so the unit is empty.
  expect(kit.splitNumUnit(1, () => '上周期无数据')).toEqual(['上周期无数据', '']);
});

it('shortens the names of departments', () => {
  // A count above the number of levels gives the whole name.
  expect([kit.formatDeptName('A-B-C', 2), kit.formatDeptName('A-B-C', 5)]).toEqual(['B-C', 'A-B-C']);
  expect([kit.sliceDeptName('A-B-C'), kit.sliceDeptName('A'), kit.sliceDeptName('')]).toEqual([
    'B-C',
    'A',
    '--',
  ]);
});
