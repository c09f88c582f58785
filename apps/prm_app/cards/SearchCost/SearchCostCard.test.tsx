/*
 * Checks that the stored switches of the comparison reach the request, while a period stored
 * beside them doesn't.
 */
import {appStorage} from '@library/common/session';
import {render} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {channelMetricsApi} from '../../api';
import {InChartHost} from '../../chartPage/chartPage.sample';
import {toNode} from '../../components/home/departments';
import {SearchCostCard} from './SearchCostCard';

it('compares costs of the period that it shows, whatever else was stored with the switches', async () => {
  // Holds a period that differs from the card's own and leaves out sameLevel, which must then take
  // its default.
  const stored = {highLevel: true, dateDimension: 'LAST_90_DAYS'};
  await appStorage.setItem('prm_app_SEARCH_COST_ALL', JSON.stringify(stored));
  vi.spyOn(channelMetricsApi, 'getSearchPerformance').mockResolvedValue({});
  const ask = vi.spyOn(channelMetricsApi, 'getSearchPerformanceComparison').mockResolvedValue({});
  const department = toNode({departmentId: 1, departmentShowName: '渠道', level: 1});
  render(<SearchCostCard departmentList={[department]} />, {wrapper: InChartHost});
  const query = {deptId: 1, dateDimension: 'THIS_MONTH', selfOp: 0, highLevel: true, sameLevel: false};
  // Compares the whole list of calls, so a first request with the default switches, sent before
  // the stored ones are read, would fail the test as well.
  await vi.waitFor(() => expect(ask.mock.calls.map(([fields]) => fields)).toEqual([query]));
});
