import {act, renderHook, waitFor} from '@testing-library/react';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {expect, it, vi} from 'vitest';
import {bizAnalysisApi} from '../api/operations';
import {store} from '../store';
import {type ContextProps, type ContextVal, defaultContextVal} from '../store/context';
import {dataBoardActions} from '../store/dataBoard';
import {useRealtimeCostData} from './costs';
import {useBasicRequest} from './useBasicRequest';

const InStore = ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

it('has no figures of the former department or day, whatever a card still shows of them', async () => {
  const send = vi.spyOn(bizAnalysisApi.getCostIndex.backend, 'send');
  send.mockResolvedValueOnce({data: {total_cost: 5}} as never).mockReturnValue(new Promise(() => {}));
  const contextVal: ContextVal = {...defaultContextVal, departmentId: 7};
  vi.setSystemTime(new Date(2024, 4, 15, 23, 59));
  const {result, rerender} = renderHook((context: ContextProps) => useRealtimeCostData(context), {
    initialProps: {contextLoading: false, contextVal},
    wrapper: InStore,
  });
  const shown = () => [result.current.isLoading, result.current.data.todayConsume];
  await waitFor(() => expect(shown()).toEqual([false, 5]));

  // The figures stay while newer ones load.
  send.mockResolvedValueOnce({data: {total_cost: 6}} as never);
  vi.setSystemTime(new Date(2024, 4, 15, 23, 59, 30));
  act(() => void store.dispatch(dataBoardActions.updateRefreshTag()));
  expect(shown()[1]).toBe(5);
  await waitFor(() => expect(shown()).toEqual([false, 6]));

  rerender({contextLoading: true, contextVal});
  expect(shown()).toEqual([true, undefined]);
  rerender({contextLoading: false, contextVal});
  expect(shown()).toEqual([false, 6]);

  // A scope that couldn't be loaded is no scope without consumption.
  rerender({contextLoading: false, contextVal: defaultContextVal});
  expect([...shown(), result.current.state.hasFailed]).toEqual([false, undefined, true]);

  vi.setSystemTime(new Date(2024, 4, 16, 0, 1));
  rerender({contextLoading: false, contextVal});
  expect(shown()).toEqual([true, undefined]);
});

it('takes an answer without data for a failure', async () => {
  vi.spyOn(bizAnalysisApi.getCostIndex.backend, 'send').mockResolvedValue({data: null} as never);
  const request = {
    reqConfig: {api: bizAnalysisApi.getCostIndex},
    defaultData: [],
    context: {contextLoading: false, contextVal: {...defaultContextVal, departmentId: 7}},
  };
  const {result} = renderHook(() => useBasicRequest(request), {wrapper: InStore});
  await waitFor(() => expect(result.current.state.hasFailed).toBe(true));
  expect(result.current.data).toEqual([]);
});
