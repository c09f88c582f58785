import {describe, expect, it} from 'vitest';
import {dealTenThousand, formatMoney, formatRadio, stagePercent} from './format';

describe('figures', () => {
  it.each([
    [123456789, '1.23亿'],
    [12345, '1.23万'],
    [9999.999, '9999.99元'],
    [-12345, '-1.24万'],
    [0, '0.00元'],
    [-999, '--'],
    ['12345', '--'],
  ])('writes %s as %s', (amount, text) => {
    const {value, unit = ''} = formatMoney(amount);
    expect(value + unit).toBe(text);
  });

  it.each([
    [9999, '9,999元'],
    [-20000, '-20,000元'],
    [10000, '1万'],
    [123456789, '12,345.6789万'],
    ['1123456', '112.3456万'],
    [1e8, '10,000万'],
    ['abc', ''],
    ['', ''],
    [undefined, ''],
  ])('writes %s yuan as "%s"', (amount, text) => expect(dealTenThousand(amount)).toBe(text));

  it('keeps the sign of a ratio apart from its text', () => {
    expect([0.123456, -0.05, 0.29, -999, null].map(formatRadio)).toEqual([
      {value: '12.34%', sourceVal: 12.34},
      {value: '5.00%', sourceVal: -5},
      {value: '29.00%', sourceVal: 29},
      {value: '--'},
      {value: '--'},
    ]);
  });
});

it('reads the chance to win from the name of a stage', () => {
  expect(['60% - 方案评估', '', '% 未知', '初步沟通'].map(stagePercent)).toEqual([
    '60',
    '0',
    '0',
    '初步沟通',
  ]);
});
