import {appStorage} from '@library/common/session';
import {act, renderHook} from '@testing-library/react';
import {AppState} from 'react-native';
import {expect, it, vi} from 'vitest';
import {useExposure, usePageDuration, useStayTimer} from '.';
import {fitsRule} from './useInView';

const phone = vi.hoisted(() => ({show: (_visibility: object) => {}}));
vi.mock('@platform/dom/inView', () => ({
  watchInView: (_view: unknown, tell: (visibility: object) => void) => {
    phone.show = tell;
    return () => {};
  },
}));

const later = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
const rounded = (calls: readonly (readonly unknown[])[]) =>
  calls.map(([seconds]) => Number(Number(seconds).toFixed(1)));

it.each([
  ['half of a low view', {share: 0.5}, [50, 100, 600], true],
  ['less than half of it', {share: 0.5}, [40, 100, 600], false],
  ['half of the area', {share: 0.5}, [300, 2000, 600], true],
  ['a view that covers the area', {share: 1}, [600, 2000, 600], true],
  ['99 points', {points: 100}, [99, 200, 600], false],
  ['a view without height', {share: 1}, [0, 0, 600], false],
])('takes %s for seen or not', (_name, rule, [shown = 0, height = 0, area = 0], isSeen) => {
  expect(fitsRule(rule as {share: number}, {shown, height, area})).toBe(isSeen);
});

it('counts a view as seen only on the page in front', async () => {
  vi.useFakeTimers();
  const [onSeen, onStay] = [vi.fn(), vi.fn()];
  const {result, rerender} = renderHook(
    ({active}) => useExposure({rule: {share: 0.5}, active, onSeen, onStay}),
    {initialProps: {active: true}},
  );
  act(() => void (result.current as (view: unknown) => void)({}));
  act(() => phone.show({shown: 100, height: 100, area: 600}));
  await later(12.5);
  act(() => phone.show({shown: 0, height: 100, area: 600}));
  expect([onSeen.mock.calls.length, rounded(onStay.mock.calls)]).toEqual([1, [5, 5, 2.5]]);

  rerender({active: false});
  act(() => phone.show({shown: 100, height: 100, area: 600}));
  await later(10);
  rerender({active: true});
  await later(0.8);
  rerender({active: false});
  expect([onSeen.mock.calls.length, onStay.mock.calls.length]).toEqual([1, 3]);
});

it('ends a stay when the user turns to another app, and tells none that is too long', async () => {
  vi.useFakeTimers();
  const onStay = vi.fn();
  const listen = vi.spyOn(AppState, 'addEventListener');
  const state = vi.spyOn(AppState, 'currentState', 'get');
  const turnTo = (next: 'active' | 'background') =>
    act(() => {
      state.mockReturnValue(next);
      listen.mock.calls.forEach(([, listener]) => (listener as (next: string) => void)(next));
    });
  state.mockReturnValue('active');
  const {result} = renderHook(() => useStayTimer({onStay, longest: 1800, tellsOnLeaving: false}));
  await later(5);
  turnTo('background');
  await later(60);
  turnTo('active');
  await later(1801);
  act(() => result.current.finish());
  expect(rounded(onStay.mock.calls)).toEqual([5]);
});

it('reports a stay that was cut off at the next visit', async () => {
  vi.useFakeTimers();
  const key = 'DURATION_Detail';
  const report = vi.fn();
  const visit = () =>
    renderHook(() =>
      usePageDuration({
        storagePrefix: 'DURATION_',
        pageName: 'Detail',
        isActive: true,
        params: {id: 7},
        report,
      }),
    );
  const first = visit();
  await later(6.5);
  const journal = (await appStorage.getItem(key)) ?? '';
  first.unmount();
  await later(0);
  expect(await appStorage.getItem(key)).toBeNull();
  expect(report).toHaveBeenCalledExactlyOnceWith({float_duration: 6.5, current_page: 'Detail', id: 7});

  await appStorage.setItem(key, journal);
  visit();
  await later(0);
  expect(report).toHaveBeenLastCalledWith({float_duration: 6, current_page: 'Detail', id: 7});
  expect(await appStorage.getItem(key)).toBeNull();
});
