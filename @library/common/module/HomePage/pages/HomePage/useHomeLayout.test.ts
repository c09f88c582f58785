import {BackendFailure, fetchCaller} from '@library/common/http';
import appEventBus from '@library/core/eventBus';
import {act, renderHook} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Toast} from 'vantel';
import {useHomeLayout} from './useHomeLayout';

const layout = {version: 'front_line', authCodes: [], componentList: []};

it('asks for the page of another department until it is there, and takes no for an answer', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  const toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const get = vi.spyOn(fetchCaller, 'get').mockRejectedValue(new BackendFailure('status', ''));
  const after = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
  const {result} = renderHook(useHomeLayout);

  act(() => appEventBus.updateHomePageLayout({deptId: 5}));
  await after(15_000);
  expect([get.mock.calls.length, toast.mock.calls]).toEqual([2, [['首页内容出错']]]);
  expect(result.current).toMatchObject({loading: false, layout: {version: 'common', reqParams: {deptId: 5}}});
  get.mockResolvedValue(layout);
  await after(15_000);
  expect(result.current).toMatchObject({loading: false, layout: {version: 'front_line'}});

  get.mockRejectedValue(new BackendFailure('refused', ''));
  act(() => appEventBus.updateHomePageLayout({deptId: 6}));
  await after(600_000);
  expect(get).toHaveBeenCalledTimes(4);
});
