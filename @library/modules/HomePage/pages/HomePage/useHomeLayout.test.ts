import {BackendFailure, fetchCaller} from '@library/common/http';
import appEventBus from '@library/core/eventBus';
import {act, renderHook} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Toast} from 'vantel';
import {useHomeLayout} from './useHomeLayout';

const layout = {version: 'front_line', authCodes: [], componentList: []};

it('keeps its cards for another department whose page could not be loaded, and shows only the latest one', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  const toast = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const get = vi.spyOn(fetchCaller, 'get').mockRejectedValue(new BackendFailure('status', ''));
  const {result} = renderHook(useHomeLayout);
  const choose = (...departments: number[]) =>
    act(async () => departments.forEach(deptId => appEventBus.updateHomePageLayout({deptId})));

  await choose(5);
  expect(toast.mock.calls).toEqual([['首页内容出错']]);
  expect(result.current).toMatchObject({loading: false, layout: {version: 'common', reqParams: {deptId: 5}}});

  let answerFirst = (_layout: object) => {};
  get.mockReturnValueOnce(new Promise(resolve => (answerFirst = resolve))).mockResolvedValue(layout);
  await choose(6, 7);
  await act(async () => answerFirst({...layout, version: 'channel'}));
  expect(result.current).toMatchObject({
    loading: false,
    layout: {version: 'front_line', reqParams: {deptId: 7}},
  });
});
