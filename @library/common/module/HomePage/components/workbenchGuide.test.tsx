import {createRouteState, getCurrentRoute, PageContext} from '@library/core/navigation';
import {context, storeFactory} from '@library/core/store';
import {act, fireEvent, render, renderHook, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import type {ReactNode} from 'react';
import type {LayoutChangeEvent} from 'react-native';
import {Provider as StoreProvider} from 'react-redux';
import {Provider} from 'vantel';
import {useWorkbenchGuide} from './workbenchGuide';

type Measured = (x: number, y: number, width: number, height: number) => void;

/** The home page, before others are opened. */
function homePage() {
  const navOf = (name: string) => ({index: 0, routes: createRouteState('ostrel_app', name)});
  const home = navOf('Home');
  const moves: Readonly<Record<string, typeof home>> = {open: navOf('Other'), goBack: home};
  const store = storeFactory({nav: (nav = home, {type}: {type: string}) => moves[type] ?? nav});
  const wrapper = ({children}: {children: ReactNode}) => (
    <StoreProvider store={store} context={context}>
      <PageContext value={getCurrentRoute(home)}>{children}</PageContext>
    </StoreProvider>
  );
  return {wrapper, go: (type: 'goBack' | 'open') => act(() => void store.dispatch({type}))};
}

it('leaves a page alone that a link has opened, and points once the user is back', async () => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout']});
  render(<Provider>{null}</Provider>);
  const {wrapper, go} = homePage();
  const target = {measureInWindow: (tell: Measured) => tell(0, 0, 40, 40)};
  const {result} = renderHook(() => useWorkbenchGuide({current: null}, async () => true), {wrapper});
  const wait = () => act(() => vi.advanceTimersByTimeAsync(600));
  await go('open');
  result.current.watchTile({nativeEvent: {target}} as unknown as LayoutChangeEvent);
  await wait();
  expect(screen.queryByText('我知道了')).toBeNull();
  await go('goBack');
  await wait();
  expect(screen.queryByText('我知道了')).not.toBeNull();
  await go('open');
  await wait();
  expect(screen.queryByText('我知道了')).toBeNull();
  vi.useRealTimers();
});

it('points once, however often the tile moves while it is measured', async () => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout']});
  render(<Provider>{null}</Provider>);
  const measured: Measured[] = [];
  const target = {measureInWindow: (tell: Measured) => measured.push(tell)};
  const {result} = renderHook(() => useWorkbenchGuide({current: null}, async () => true), {
    wrapper: homePage().wrapper,
  });
  const move = async () => {
    result.current.watchTile({nativeEvent: {target}} as unknown as LayoutChangeEvent);
    await act(() => vi.advanceTimersByTimeAsync(500));
  };
  await move();
  await move();
  expect(measured).toHaveLength(2);
  await act(async () => {
    for (const tell of measured) tell(0, 0, 40, 40);
    await vi.advanceTimersByTimeAsync(100);
  });
  fireEvent.click(screen.getByText('我知道了'));
  await act(() => vi.advanceTimersByTimeAsync(500));
  expect(screen.queryByText('我知道了')).toBeNull();
  vi.useRealTimers();
});
