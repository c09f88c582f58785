import {expect, it, vi} from 'vitest';
import {businessLineTags, configFor} from '../../store/businessLines';
import {achievementConfigs, achievementCost} from './cost';
import {calPerformanceDatePeriod} from './prediction';

it.each([
  ['2024-03-01', true, '2024-01-01 00:00:00', '2024-02-29 23:59:59'],
  ['2024-03-01', false, '2024-02-01 00:00:00', '2024-02-29 23:59:59'],
  ['2024-03-15', true, '2024-03-01 00:00:00', '2024-04-30 23:59:59'],
  ['2025-01-01', true, '2024-11-01 00:00:00', '2024-12-31 23:59:59'],
])('on %s counts (two months: %s) from %s to %s', (today, isDouble, first, last) => {
  vi.setSystemTime(`${today}T09:00:00+08:00`);
  expect(calPerformanceDatePeriod(isDouble).map(date => date.toLocaleString('sv'))).toEqual([first, last]);
});

it('caps the performance of self-service customers only', () => {
  const achievement = {performanceCost: 150_000, performanceCostLimit: 100_000};
  const costFor = (tag: string, limit = 100_000) =>
    achievementCost({...achievement, performanceCostLimit: limit}, configFor([tag], achievementConfigs));
  const whole = {value: '15.00', unit: '万'};
  expect(costFor(businessLineTags.BIZ_MASS)).toEqual({cost: whole});
  expect(costFor(businessLineTags.CSM_OR_SELF_VIRTUAL_DEPT)).toEqual({
    cost: {value: '10.00', unit: '万'},
    remark: '（封顶）',
    uncapped: whole,
  });
  expect(costFor(businessLineTags.CSM_OR_SELF_VIRTUAL_DEPT, 0)).toEqual({
    cost: {value: '--', unit: '万'},
    uncapped: whole,
  });
});
