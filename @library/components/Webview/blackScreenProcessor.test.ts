import {act, renderHook} from '@testing-library/react';
import {AppState} from 'react-native';
import {expect, it, vi} from 'vitest';
import {useBlackScreenProcessor} from './blackScreenProcessor';

it('loads a page that the phone has emptied as soon as it can be seen', () => {
  vi.useFakeTimers();
  let tell: (state: string) => void = () => {};
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_name, listener) => {
    tell = listener as typeof tell;
    return {remove: () => {}};
  });
  const state = vi.spyOn(AppState, 'currentState', 'get');
  const reload = vi.fn();
  const {result, unmount} = renderHook(() => useBlackScreenProcessor(reload));
  const lose = (where: 'active' | 'background') => {
    state.mockReturnValue(where);
    act(() => result.current.handleRenderProcessGone());
  };

  lose('active');
  expect(reload).toHaveBeenCalledTimes(1);

  lose('background');
  tell('active');
  vi.advanceTimersByTime(499);
  expect(reload).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(1);
  tell('active');
  vi.advanceTimersByTime(500);
  expect(reload).toHaveBeenCalledTimes(2);

  lose('background');
  tell('active');
  unmount();
  vi.advanceTimersByTime(500);
  expect(reload).toHaveBeenCalledTimes(2);
});
