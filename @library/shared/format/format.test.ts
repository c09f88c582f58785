import {expect, it} from 'vitest';
import {
  addExactly,
  type AmountStyle,
  dealTenThousand,
  moneyWithComma,
  multiplyExactly,
  writeAmount,
  writeDecimal,
  writePercent,
} from '.';

const steps = [
  {from: 1e8, divisor: 1e8, decimals: 2, unit: '亿'},
  {from: 1e4, divisor: 1e4, decimals: 2, unit: '万'},
  {from: 0, divisor: 1, decimals: 0, unit: '元'},
];
const twoDecimals = steps.map(step => ({...step, decimals: 2}));

const amounts: [string, AmountStyle, Record<string, number>][] = [
  [
    'rounded down, with fixed decimals',
    {steps, round: 'floor', tail: 'fixed'},
    {
      '1.23亿': 123456789,
      '1,234.56万': 12345678,
      '1.15万': 11500,
      '999元': 999,
      '-1.24万': -12345,
      '-1元': -0.5,
    },
  ],
  [
    'rounded down, units by sign',
    {steps: twoDecimals, round: 'floor', tail: 'trimmed', bySign: true},
    {'1.15万': 11500, '5.1元': 5.1, '5元': 5, '-25,000元': -25000, '-1.24元': -1.234},
  ],
  [
    'rounded to the nearest, without zeros at the end',
    {steps: twoDecimals, round: 'nearest', tail: 'trimmed'},
    {
      '10万': 99995,
      '10,000元': 9999.999,
      '10,000万': 99999999.5,
      '10,000亿': 1e12,
      '1.01元': 1.005,
      '-1.23万': -12345,
      '1,234.57万': 12345678,
    },
  ],
];
it.each(amounts)('writes amounts %s', (_name, style, cases) => {
  const written = Object.values(cases).map(amount => {
    const text = writeAmount(amount, style);
    return text && text.value + text.unit;
  });
  expect(written).toEqual(Object.keys(cases));
});

it.each([
  ['1,234.56', writeDecimal(1234.56789)],
  ['12,345.6789', writeDecimal(12345.678912, {decimals: 4, round: 'floor', tail: 'trimmed'})],
  ['0', writeDecimal(0.00001, {decimals: 4, tail: 'trimmed'})],
  ['12.34%', writePercent(12.349, {round: 'floor'})],
  ['-1.24%', writePercent(-1.231, {round: 'floor'})],
  ['+3.10%', writePercent(3.1, {sign: 'both'})],
  ['29.00%', writePercent(0.29, {isFraction: true, round: 'floor'})],
  ['+5%', writePercent(0.05, {isFraction: true, tail: 'trimmed', sign: 'both'})],
  ['2.00%', writePercent(-2, {sign: 'none'})],
  ['999+%', writePercent(999_999_999_900, {sign: 'both'})],
  ['-999+%', writePercent(-9_999_999_999, {isFraction: true})],
  ['1,234,567.891', moneyWithComma(1234567.891)],
  ['1,234.5678', moneyWithComma('1234.5678')],
  ['-1,234', moneyWithComma(-1234)],
  ['n/a', moneyWithComma('n/a')],
  ['', moneyWithComma(null)],
  ['9,999元', dealTenThousand(9999)],
  ['-20,000元', dealTenThousand(-20000)],
  ['12,345.6789万元', dealTenThousand('123456789')],
  ['10,000万', dealTenThousand(1e8, '万')],
  ['待定', dealTenThousand('待定')],
  ['', dealTenThousand('')],
])('writes %s', (text, written) => expect(written).toBe(text));

it('adds and multiplies as on paper', () => {
  expect(addExactly(0.1, 0.2, 1.005)).toBe(1.305);
  expect(addExactly(0.3333, 0.3333, 0.3333)).toBe(0.9999);
  expect(multiplyExactly(100.01, 1.05)).toBe(105.0105);
  expect(addExactly()).toBe(0);
});
