/*
 * Tests the card as a whole, from stored filters to the visible chart lines, and then genreTrends
 * alone with plain data. The first test also guards against a needless request with default
 * filters.
 */
import {appStorage} from '@library/common/session';
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {InChartHost, openChartPage} from '../../chartPage/chartPage.sample';
import {channelMetricsApi} from '../../api';
import {EShopCard, genreTrends} from './EShopCard';

it('asks once with the filters that were chosen last, and hides the line that the user takes away', async () => {
  // Stored before the card is rendered, so that its first request can already use these filters.
  await appStorage.setItem('prm_app_ESHOP', JSON.stringify({dateDimension: 'THIS_MONTH', selfOp: 1}));
  const ask = vi.spyOn(channelMetricsApi, 'getEShopPerformance').mockResolvedValue({
    list: [{name: '短视频', performanceList: [{date: '2024-05-14', performanceCost: 20_000}]}],
  });
  render(<EShopCard departmentList={[]} />, {wrapper: InChartHost});
  const chart = await openChartPage();
  await vi.waitFor(() => expect(chart.shownNames()).toEqual(['短视频']));
  // The full list of calls is compared, so an earlier request with other filters would fail here.
  expect(ask.mock.calls.map(([fields]) => fields)).toEqual([{dateDimension: 'THIS_MONTH', selfOp: 1}]);
  await chart.press('短视频');
  expect(chart.shownNames()).toEqual([]);

  // 全部 sets selfOp to 0 and leaves the stored period as it was.
  fireEvent.click(screen.getByText('全部'));
  await vi.waitFor(() =>
    expect(ask).toHaveBeenLastCalledWith({dateDimension: 'THIS_MONTH', selfOp: 0}, expect.anything()),
  );
});

it('leaves out what has no name, and the colours of the others as they are', () => {
  // The nameless entry stands between the other two, so leaving it out could affect the colour of
  // the one after it.
  const trends = genreTrends({list: [{name: '直播'}, {name: ''}, {name: '短视频'}]});
  expect(trends.map(({name, color}) => [name, color])).toEqual([
    ['直播', '#51D5E6'],
    ['短视频', '#F9AD71'],
  ]);
  // A null list gives no lines and does not throw.
  expect(genreTrends({list: null})).toEqual([]);
});
