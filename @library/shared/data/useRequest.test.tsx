import {act, renderHook} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {useRequest} from './useRequest';

it('shows the newest answer, not the latest to arrive, and the default after a failure', async () => {
  const settle: Record<string, {give: (data: string) => void; fail: (error: Error) => void}> = {};
  const failed = vi.fn();
  const {result, rerender} = renderHook(
    ({scope}: {scope: {id: string}}) =>
      useRequest({
        request: () => new Promise<string>((give, fail) => (settle[scope.id] = {give, fail})),
        defaultData: '--',
        trigger: [scope],
        onError: failed,
      }),
    {initialProps: {scope: {id: 'a'}}},
  );
  rerender({scope: {id: 'a'}});
  rerender({scope: {id: 'b'}});
  await act(async () => settle['b']?.give('B'));
  await act(async () => settle['a']?.give('A'));
  expect(result.current).toEqual({loading: false, data: 'B'});

  rerender({scope: {id: 'c'}});
  expect(result.current.loading).toBe(true);
  await act(async () => settle['c']?.fail(new Error('offline')));
  expect(result.current).toEqual({loading: false, data: '--'});
  expect(failed).toHaveBeenCalledOnce();
});
