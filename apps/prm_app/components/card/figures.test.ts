import {expect, it} from 'vitest';
import {formatMoney, formatRatio, formatShare, writeMoney} from './figures';

it('writes figures as the whole channel does', () => {
  const amounts = [12_345, 123_456_789, 99_995, 5000, 1.005, -12_345, 0, null, '12345', 'x'];
  expect(amounts.map(writeMoney)).toEqual([
    '1.23万',
    '1.23亿',
    '10万',
    '5,000元',
    '1.01元',
    '-1.23万',
    '-',
    '-',
    '1.23万',
    '-',
  ]);
  expect([0.2, -0.12345, 0.57, 0.00001, 9_999_999_999, null, Number.NaN].map(formatRatio)).toEqual([
    '+20.00%',
    '-12.35%',
    '+57.00%',
    '0.00%',
    '-',
    '-',
    '-',
  ]);
  expect([0.12345, -0.05, 0].map(formatShare)).toEqual(['12.34%', '-5.00%', '0.00%']);
  expect(formatMoney(12_345_678, {isDivide: false}).value).toBe('1234.57');
  expect(formatMoney(5000, {minUnitIsW: true})).toEqual({value: '0.5', unit: '万'});
});
