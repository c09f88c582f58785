import appEventBus from '@library/core/eventBus';
import {BackendFailure} from '@library/shared/http';
import {act, renderHook, waitFor} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {Toast} from 'vantel';
import {expect, it, vi} from 'vitest';
import {toolkit} from '../../api/client';
import {store} from '../../store';
import {useCategories} from './useCategories';

const tags = [{tagVo: {id: 0, name: '全部'}}, {tagVo: {id: 1, name: '美妆'}}];

it('takes a refused change back, but not among the categories of the next user', async () => {
  let refuse = () => {};
  vi.spyOn(toolkit, 'send').mockImplementation(({path}): Promise<any> => {
    if (!path.includes('rename')) return Promise.resolve({data: tags});
    return new Promise((_, reject) => (refuse = () => reject(new BackendFailure('refused', '名称重复'))));
  });
  const say = vi.spyOn(Toast, 'error').mockReturnValue(1);
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>;
  const {result, unmount} = renderHook(useCategories, {wrapper});
  const names = () => result.current.own.map(({name}) => name);
  await waitFor(() => expect(names()).toEqual(['美妆']));

  act(() => void result.current.rename(1, '食品'));
  expect(names()).toEqual(['食品']);
  await act(async () => refuse());
  expect([names(), say.mock.calls]).toEqual([['美妆'], [['名称重复']]]);

  const renaming = result.current.rename(1, '汽车');
  unmount();
  appEventBus.resetStore();
  refuse();
  await renaming;
  expect([store.getState().cantleCaseManage.tagList, say.mock.calls.length]).toEqual([[], 1]);
});
