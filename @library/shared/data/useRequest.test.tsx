import {act, renderHook} from '@testing-library/react';
import {BackendFailure} from '@library/shared/http';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import {useRequest} from './useRequest';

type Props = {scope: {id: string}; keepData?: boolean; retryOn?: unknown};

/** Each request is answered by hand. */
function renderRequest(initialProps: Props) {
  const asked: Record<
    string,
    {give: (data: string) => void; fail: (error: Error) => void; signal: AbortSignal}
  > = {};
  const onError = vi.fn();
  const {result, rerender} = renderHook(
    ({scope, keepData = false, retryOn}: Props) =>
      useRequest<string>({
        request: signal => new Promise((give, fail) => (asked[scope.id] = {give, fail, signal})),
        defaultData: '--',
        trigger: [scope],
        keepData,
        retryOn,
        onError,
      }),
    {initialProps},
  );
  const shown = () => {
    const {loading, data, error} = result.current;
    return [loading ? 'loading' : 'ready', data, (error as Error | undefined)?.message];
  };
  return {
    asked,
    onError,
    rerender,
    shown,
    isCurrent: () => result.current.isCurrent,
    hasFailed: () => result.current.state.hasFailed,
    oldSince: () => result.current.state.oldSince,
    reload: (isSilent = false) => void result.current.reload({isSilent}),
  };
}

it('shows the newest answer, not the latest to arrive, and never one under another scope', async () => {
  const {asked, rerender, shown, onError} = renderRequest({scope: {id: 'a'}});
  rerender({scope: {id: 'a'}});
  rerender({scope: {id: 'b'}});
  expect(asked['a']?.signal.aborted).toBe(true);
  await act(async () => asked['b']?.give('B'));
  await act(async () => asked['a']?.give('A'));
  expect(shown()).toEqual(['ready', 'B', undefined]);

  rerender({scope: {id: 'c'}});
  expect(shown()).toEqual(['loading', '--', undefined]);
  await act(async () => asked['c']?.fail(new Error('offline')));
  expect(shown()).toEqual(['ready', '--', 'offline']);
  expect(onError).toHaveBeenCalledOnce();
});

it('tries again after a failure, and reloads silently', async () => {
  const {asked, reload, shown} = renderRequest({scope: {id: 'a'}});
  await act(async () => asked['a']?.fail(new Error('offline')));
  await act(async () => reload());
  expect(shown()).toEqual(['loading', '--', undefined]);
  await act(async () => asked['a']?.give('A'));
  await act(async () => reload(true));
  expect(shown()).toEqual(['ready', 'A', undefined]);
  await act(async () => asked['a']?.give('A2'));
  expect(shown()).toEqual(['ready', 'A2', undefined]);
});

it('takes nothing away when it fails to ask again by itself, but for a refusal', async () => {
  const {asked, reload, shown, hasFailed} = renderRequest({scope: {id: 'a'}});
  await act(async () => asked['a']?.give('A'));
  await act(async () => reload(true));
  await act(async () => asked['a']?.fail(new BackendFailure('offline', '网络异常')));
  expect([...shown(), hasFailed()]).toEqual(['ready', 'A', '网络异常', false]);
  await act(async () => reload());
  await act(async () => asked['a']?.fail(new BackendFailure('offline', '网络异常')));
  expect([...shown(), hasFailed()]).toEqual(['ready', 'A', '网络异常', false]);

  await act(async () => reload(true));
  await act(async () => asked['a']?.give('A'));
  await act(async () => reload(true));
  await act(async () => asked['a']?.fail(new BackendFailure('refused', '商机不存在')));
  expect([...shown(), hasFailed()]).toEqual(['ready', '--', '商机不存在', true]);
});

it('tells since when data are old, and renews them by itself', async () => {
  vi.useFakeTimers({now: 1000});
  const {asked, reload, shown, oldSince} = renderRequest({scope: {id: 'a'}});
  await act(async () => asked['a']?.give('A'));
  vi.setSystemTime(9000);
  await act(async () => reload(true));
  expect(oldSince()).toBeUndefined();
  await act(async () => asked['a']?.fail(new Error('offline')));
  for (const pause of [5000, 15_000]) {
    expect([shown()[1], oldSince()]).toEqual(['A', 1000]);
    const before = asked['a'];
    await act(() => vi.advanceTimersByTimeAsync(pause));
    expect(asked['a']).not.toBe(before);
    if (pause === 5000) await act(async () => asked['a']?.fail(new Error('still offline')));
  }
  await act(async () => asked['a']?.give('A2'));
  expect([...shown(), oldSince()]).toEqual(['ready', 'A2', undefined, undefined]);
  const last = asked['a'];
  await act(() => vi.advanceTimersByTimeAsync(120_000));
  expect(asked['a']).toBe(last);
});

it('asks again for what has failed when a part opens or the network is back, and for nothing else', async () => {
  const scope = {id: 'a'};
  const {asked, rerender, shown, onError} = renderRequest({scope, retryOn: false});
  await act(async () => asked['a']?.fail(new Error('offline')));
  const first = asked['a'];
  rerender({scope, retryOn: true});
  expect(asked['a']).not.toBe(first);
  await act(async () => asked['a']?.fail(new Error('still offline')));
  const second = asked['a'];
  act(retryFailedLoads);
  expect(asked['a']).not.toBe(second);
  await act(async () => asked['a']?.give('A'));
  expect(shown()).toEqual(['ready', 'A', undefined]);

  const third = asked['a'];
  rerender({scope, retryOn: false});
  rerender({scope, retryOn: true});
  act(retryFailedLoads);
  expect(asked['a']).toBe(third);
  expect(onError).toHaveBeenCalledOnce();
});

it('keeps what is there where it is told to, and says whether it answers the present question', async () => {
  const {asked, rerender, shown, isCurrent} = renderRequest({scope: {id: 'a'}, keepData: true});
  expect(isCurrent()).toBe(false);
  await act(async () => asked['a']?.give('A'));
  expect(isCurrent()).toBe(true);
  rerender({scope: {id: 'b'}, keepData: true});
  expect(shown()).toEqual(['loading', 'A', undefined]);
  await act(async () => asked['b']?.fail(new Error('offline')));
  expect(shown()).toEqual(['ready', 'A', 'offline']);
  expect(isCurrent()).toBe(false);
  rerender({scope: {id: 'a'}, keepData: true});
  expect(isCurrent()).toBe(true);
});

it('has no current data while it goes back to a former question', async () => {
  const {asked, rerender, shown, isCurrent} = renderRequest({scope: {id: 'a'}});
  await act(async () => asked['a']?.give('A'));
  rerender({scope: {id: 'b'}});
  rerender({scope: {id: 'a'}});
  expect([...shown(), isCurrent()]).toEqual(['loading', '--', undefined, false]);
});

it('tells since when data are old that it was told to keep, also after a refusal, but not to another question', async () => {
  vi.useFakeTimers({now: 1000});
  const {asked, rerender, reload, shown, hasFailed, oldSince} = renderRequest({
    scope: {id: 'a'},
    keepData: true,
  });
  await act(async () => asked['a']?.give('A'));
  await act(async () => reload(true));
  await act(async () => asked['a']?.fail(new BackendFailure('refused', '系统繁忙')));
  expect([...shown(), hasFailed(), oldSince()]).toEqual(['ready', 'A', '系统繁忙', true, 1000]);
  const refused = asked['a'];
  await act(() => vi.advanceTimersByTimeAsync(120_000));
  expect(asked['a']).toBe(refused);

  rerender({scope: {id: 'b'}, keepData: true});
  await act(async () => asked['b']?.fail(new BackendFailure('refused', '系统繁忙')));
  expect([hasFailed(), oldSince()]).toEqual([true, undefined]);
});
