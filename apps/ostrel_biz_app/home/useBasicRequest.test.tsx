import {renderHook, waitFor} from '@testing-library/react';
import {Provider} from 'react-redux';
import {expect, it, vi} from 'vitest';
import {bizAnalysisApi} from '../api/operations';
import {store} from '../store';
import {defaultContextVal} from '../store/context';
import {useRealtimeCostData} from './costs';

it('has no figures of the former department or day, whatever a card still shows of them', async () => {
  const send = vi.spyOn(bizAnalysisApi.getCostIndex.backend, 'send');
  send.mockResolvedValueOnce({data: {total_cost: 5}} as never).mockReturnValue(new Promise(() => {}));
  const contextVal = {...defaultContextVal, departmentId: 7};
  vi.setSystemTime(new Date(2024, 4, 15, 23, 59));
  const {result, rerender} = renderHook(
    ({contextLoading}) => useRealtimeCostData({contextLoading, contextVal}),
    {
      initialProps: {contextLoading: false},
      wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
    },
  );
  const shown = () => [result.current.isLoading, result.current.data.todayConsume];
  await waitFor(() => expect(shown()).toEqual([false, 5]));

  rerender({contextLoading: true});
  expect(shown()).toEqual([true, undefined]);
  rerender({contextLoading: false});
  expect(shown()).toEqual([false, 5]);

  vi.setSystemTime(new Date(2024, 4, 16, 0, 1));
  rerender({contextLoading: false});
  expect(shown()).toEqual([true, undefined]);
});
