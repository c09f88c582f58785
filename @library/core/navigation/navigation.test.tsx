import {act, fireEvent, render, renderHook, screen} from '@testing-library/react';
import {useState} from 'react';
import {Provider} from 'react-redux';
import {retryFailedLoads} from 'vantel';
import {expect, it, vi} from 'vitest';
import appEventBus, {APP_NAVIGATE_EVENT} from '../eventBus';
import {hostServices} from '../hostServices';
import {context, storeFactory} from '../store';
import {
  callGiven,
  createAppNavigator,
  isAnyPageStill,
  lazyPage,
  navActions,
  navigationReducers,
  type NavState,
  type ScreenProps,
  useNav,
  useOpenPage,
  useOpenSheet,
  useStillPage,
  withNavigator,
} from '.';
import {startHost} from './host.sample';

const drawn: string[] = [];

function SamplePage({name}: {name: string}) {
  const {currentName} = useNav();
  drawn.push(name);
  return <p>{`${name} sees ${currentName}`}</p>;
}

function openApp(more: object = {}) {
  const routes = {
    First: () => <SamplePage name="First" />,
    Second: () => <SamplePage name="Second" />,
    Broken: () => {
      throw new Error('broken');
    },
    ...more,
  };
  const Navigator = createAppNavigator(routes as never, 'First' as never);
  const store = storeFactory(navigationReducers);
  render(
    <Provider store={store} context={context}>
      <Navigator />
    </Provider>,
  );
  const go = (action: Parameters<typeof store.dispatch>[0]) => act(async () => void store.dispatch(action));
  drawn.length = 0;
  return {
    next: (routeName: string, params?: object) => go(navActions.navigate({routeName, params})),
    back: () => go(navActions.navigateBack(undefined)),
  };
}

it('draws a page again only while it is in front', async () => {
  const {next, back} = openApp();
  await next('Second');
  await next('Second');
  expect(drawn).toEqual(['Second', 'Second']);
  expect(screen.getByText('First sees First')).toBeDefined();

  await back();
  await back();
  expect(screen.queryByText(/^Second/)).toBeNull();
  expect(screen.getByText('First sees First')).toBeDefined();
});

it('leaves a broken page empty, reports it, and goes back as ever', async () => {
  const report = vi.spyOn(hostServices, 'reportError').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const {next, back} = openApp();
  await next('Broken');
  expect(report).toHaveBeenCalledWith(
    new Error('broken'),
    expect.objectContaining({position: 'OstrelApp', page: 'Broken'}),
  );
  await back();
  expect(screen.getByText('First sees First')).toBeDefined();
});

it('loads the code of a page when it opens, and again when that failed', async () => {
  const report = vi.spyOn(hostServices, 'reportError').mockImplementation(() => {});
  let fail = (_reason: Error) => {};
  const load = vi
    .fn()
    .mockReturnValueOnce(new Promise((_, reject) => (fail = reject)))
    .mockRejectedValueOnce(new Error('still offline'))
    .mockResolvedValue(() => <p>arrived</p>);
  const {next} = openApp({Late: lazyPage(load)});
  await next('Late');
  await screen.findByLabelText('加载中');
  await act(async () => fail(new Error('offline')));
  await act(async () => screen.getByText('加载失败, 点击重新加载').click());
  await screen.findByText('加载失败, 点击重新加载');
  // As when the network is back.
  await act(async () => retryFailedLoads());
  await screen.findByText('arrived');
  expect(screen.queryByLabelText('加载中')).toBeNull();
  expect(report).toHaveBeenCalledTimes(2);
});

it('gives a screen exactly the navigation state and the four moves', async () => {
  const Plain = ({screenProps, title}: {screenProps: ScreenProps<'ostrel_app'>; title: string}) => (
    <p>{[title, ...Object.keys(screenProps)].join(' ')}</p>
  );
  const Screen = withNavigator(Object.assign(Plain, {pageId: 'PF1'}), {staticMethod: ['pageId']});
  expect(Screen.pageId).toBe('PF1');
  openApp({First: () => <Screen title="mine" />});
  screen.getByText('mine nav navigateNext navigatePrev navigateReplace navigateReset');
});

it('opens pages of its own app from a lent component: in place, or through the host', async () => {
  const asked = vi.fn();
  appEventBus.addEventListener(APP_NAVIGATE_EVENT, asked);
  function Lent() {
    const openHostPage = useOpenPage('ostrel_app');
    const openCustomer = useOpenPage('crm');
    return (
      <>
        <button onClick={() => openHostPage({routeName: 'Second'} as never)}>own</button>
        <button onClick={() => openCustomer({routeName: 'CustomerDetail', params: {customer_id: 60001}})}>
          other
        </button>
      </>
    );
  }
  openApp({First: Lent});
  await act(async () => screen.getByText('other').click());
  expect(asked.mock.calls).toEqual([
    [{appKey: 'crm', routeName: 'CustomerDetail', params: {customer_id: 60001}}, undefined],
  ]);
  await act(async () => screen.getByText('own').click());
  expect(screen.getByText('Second sees Second')).toBeDefined();
  expect(asked).toHaveBeenCalledTimes(1);
});

it('calls back whoever opened a page, whose trouble is reported and stops nothing', () => {
  const report = vi.spyOn(hostServices, 'reportError').mockImplementation(() => {});
  const given = vi.fn();
  callGiven(given, 'saved');
  expect(given).toHaveBeenCalledWith('saved');
  // A link gives texts.
  callGiven('refresh' as never);
  expect(report).not.toHaveBeenCalled();
  const trouble = new Error('gone');
  given.mockImplementation(() => {
    throw trouble;
  });
  callGiven(given);
  expect(report).toHaveBeenCalledWith(trouble, {position: 'PageCallback'});
});

it('takes away what a page has opened over itself, also when another page had come before', async () => {
  const leave = vi.fn();
  function Page() {
    const [isOpen, setOpen] = useState(false);
    useOpenSheet(isOpen, () => {
      leave();
      setOpen(false);
    });
    return <button onClick={() => setOpen(true)}>open</button>;
  }
  const open = () => fireEvent.click(screen.getByText('open'));
  const {next, back} = openApp({Page});
  await next('Page');
  await next('Second');
  open();
  expect(leave).toHaveBeenCalledTimes(1);
  await back();
  open();
  expect(leave).toHaveBeenCalledTimes(1);
  await next('Second');
  expect(leave).toHaveBeenCalledTimes(2);
});

it('sends no page any more once the session has ended, which may have taken away the question for which it waits', () => {
  const {result} = renderHook(() => useStillPage());
  void result.current(() => new Promise(() => {}));
  expect(isAnyPageStill()).toBe(true);
  appEventBus.resetStore();
  expect(isAnyPageStill()).toBe(false);
});

it('lets a page below the sign-in page open, replace and close nothing above it', async () => {
  let late: ScreenProps<'ostrel_app'>;
  const Page = withNavigator(({screenProps}: {screenProps: ScreenProps<'ostrel_app'>}) => {
    late = screenProps;
    return null;
  });
  const {host, next} = startHost({LoginHome: () => null, Page, Other: () => null});
  await next('Page');
  const signInPage = {appKey: 'ostrel_app', routeName: 'LoginHome', isReset: true, keepsPages: true};
  act(() => void host.dispatch(navActions.appNavigate(signInPage)));
  await next('Other');
  const shown = () => (host.getState() as {nav: NavState}).nav;
  const before = shown();
  act(() => {
    late.navigateNext({routeName: 'Page'} as never);
    late.navigateReplace({routeName: 'Page'} as never);
    late.navigatePrev(-1);
    late.navigateReset({routeName: 'Page'} as never);
  });
  expect(shown()).toBe(before);
  act(() => void host.dispatch(navActions.resume()));
  act(() => late.navigateNext({routeName: 'Other'} as never));
  expect(shown().currentName).toBe('Other');
});
