import {InHost} from '@library/core/navigation/host.sample';
import type {TrendTooltipData} from '@library/shared/charts/TrendChart';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {bizAnalysisApi} from '../../api/operations';
import {store} from '../../store';
import {defaultContextVal} from '../../store/context';
import {ECostTrendType} from '../../store/dataBoard';
import {describeHour, HourlyConsumeTrend, writeDifference} from './HourlyConsumeTrend';

const touched = (values: Readonly<Record<string, number>>): TrendTooltipData => ({
  title: '2024-05-14 13:00:00',
  dataIndex: 13,
  items: Object.entries(values).map(([key, value]) => ({
    key,
    name: key,
    color: '#000',
    index: 13,
    value,
    data: {dt: '2024-05-14 13:00:00', data: value},
    displayName: key,
    displayValue: value,
  })),
});
const both = {today: 1200, yesterday: 1000};

it.each([
  [ECostTrendType.hour, both, '13:00 ~ 13:59', true],
  [ECostTrendType.summary, both, '00:00 ~ 13:59', true],
  [ECostTrendType.ratio, both, '00:00 ~ 13:59', false],
  [ECostTrendType.hour, {yesterday: 1000}, '13:00 ~ 13:59', false],
] as const)('titles a point of type %s with %j as %s', (type, values, title, hasDifference) => {
  const told = describeHour(touched(values), type);
  expect([told.title, told.items.some(({name}) => name === '消耗差值')]).toEqual([title, hasDifference]);
});

it.each([
  [1200, 1000, '20.00% 200元'],
  [13_000, 52_000, '75.00% 3.90万'],
  [1000, 1000, '0.00% 0元'],
  [500, 0, '上周期无数据 500元'],
  [0, 0, '0.00% 0元'],
  [1200.3, 1000.1, '20.02% 200.20元'],
])('tells %s from %s without a sign', (today, yesterday, text) => {
  expect(writeDifference(today, yesterday)).toBe(text);
});

it('asks for the kind of trend that is chosen', async () => {
  const send = vi.spyOn(bizAnalysisApi.getCostTrend.backend, 'send').mockResolvedValue({data: {}} as never);
  const contextVal = {...defaultContextVal, departmentId: 7};
  await act(
    async () =>
      void render(
        <InHost app={store}>
          <HourlyConsumeTrend contextLoading={false} contextVal={contextVal} hasTypes />
        </InHost>,
      ),
  );
  for (const text of ['看实时', '看占比']) fireEvent.click(screen.getByText(text));
  await vi.waitFor(() => expect(send.mock.lastCall?.[0]).toBe(bizAnalysisApi.getCostRatioTrend));
});
