import appEventBus from '@library/core/eventBus';
import {expect, it, vi} from 'vitest';
import {businessLineTags, configFor} from '../../store/businessLines';
import {achievementConfigs, achievementCost} from './cost';
import {PREDICT_KEY} from './prediction';
import {openPrediction} from './predictionPages';

it.each([
  ['2024-03-01', true, '2024-01-01 00:00:00', '2024-02-29 23:59:59'],
  ['2024-03-01', false, '2024-02-01 00:00:00', '2024-02-29 23:59:59'],
  ['2024-03-15', true, '2024-03-01 00:00:00', '2024-04-30 23:59:59'],
  ['2025-01-01', true, '2024-11-01 00:00:00', '2024-12-31 23:59:59'],
])('on %s leads (two months: %s) to the opportunities from %s to %s', (today, isDouble, first, last) => {
  vi.setSystemTime(`${today}T09:00:00+08:00`);
  const open = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
  openPrediction(PREDICT_KEY.OPPORTUNITY, {}, isDouble);
  const [request] = open.mock.lastCall as unknown as [{params: Record<string, Date>}];
  const days = [request.params['budget_start_date'], request.params['budget_end_date']];
  expect(days.map(date => date?.toLocaleString('sv'))).toEqual([first, last]);
});

it.each([
  [PREDICT_KEY.BRAND, 'brand_order'],
  [PREDICT_KEY.CORRIB, 'corrib_order'],
])('leads from %s to the orders of that kind', (part, kind) => {
  const open = vi.spyOn(appEventBus, 'appNavigate').mockReturnValue(undefined as never);
  vi.setSystemTime('2024-05-15T09:00:00+08:00');
  openPrediction(part, {departmentId: 7}, false);
  const opened = open.mock.lastCall?.[0] as {params: {url: string}} | undefined;
  const query = Object.fromEntries(new URL(opened?.params.url ?? '').searchParams);
  expect(query).toEqual({
    zornToken: expect.any(String),
    p_type_code: 'brand',
    type_code: kind,
    analysis_dimension: 'day',
    date_range_start: '2024-05-14',
    date_range_end: '2024-05-14',
    from: 'app_homePage',
    dept_id: '7',
  });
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
  const unlimited = configFor([businessLineTags.CSM_OR_SELF_VIRTUAL_DEPT], achievementConfigs);
  expect(achievementCost({performanceCost: 150_000}, unlimited)).toEqual({cost: whole});
});
