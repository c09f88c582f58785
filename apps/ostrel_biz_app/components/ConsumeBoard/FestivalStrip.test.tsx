import {act, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {expect, it, vi} from 'vitest';
import {bizAnalysisApi} from '../../api/operations';
import {store} from '../../store';
import {defaultContextVal} from '../../store/context';
import {dataBoardActions} from '../../store/dataBoard';
import {FestivalStrip} from './FestivalStrip';

it('disappears with a failure, and stays away until newer figures have come', async () => {
  const answer = {data: {festival_name: '618大促', total_cost: 6e8, progress_lower: true}};
  const send = vi
    .spyOn(bizAnalysisApi.getFestivalRealtimeInfo.backend, 'send')
    .mockResolvedValueOnce(answer)
    .mockRejectedValueOnce(new Error('offline'));
  const tick = () => {
    vi.setSystemTime(Date.now() + 60_000);
    return act(async () => void store.dispatch(dataBoardActions.updateRefreshTag()));
  };
  const {container} = render(
    <Provider store={store}>
      <FestivalStrip contextLoading={false} contextVal={{...defaultContextVal, departmentId: 7}} />
    </Provider>,
  );
  await screen.findByText('618大促');
  expect(container.textContent).toBe('618大促消耗6亿目标进度--查看');
  await tick();
  expect(screen.queryByText('618大促')).toBeNull();

  let arrive = (_answer: typeof answer) => {};
  send.mockReturnValue(new Promise(resolve => (arrive = resolve)) as never);
  await tick();
  expect(screen.queryByText('618大促')).toBeNull();
  await act(async () => arrive(answer));
  screen.getByText('618大促');
});
