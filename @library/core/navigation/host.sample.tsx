import {act, render} from '@testing-library/react';
import {type ComponentProps, type ComponentType, type PropsWithChildren, useState} from 'react';
import {Provider as StoreProvider} from 'react-redux';
import {Provider} from 'vantel';
import {context, storeFactory} from '../store';
import {
  createAppNavigator,
  getCurrentRoute,
  navActions,
  navigationReducers,
  type NavState,
  PageContext,
} from '.';

type AppStore = ComponentProps<typeof StoreProvider>['store'];
type HostProps = PropsWithChildren<{
  host?: AppStore;
  /** The store of the micro-app to which the children belong. */
  app?: AppStore;
  /** The parameters of the page on which the children stand. */
  params?: object;
}>;

/** What stands around every page: the host's store, the app's own, and the kit. */
export function InHost({host, app, params, children}: HostProps) {
  const [ownHost] = useState(() => storeFactory(navigationReducers));
  const [shown] = useState(() => getCurrentRoute(((host ?? ownHost).getState() as {nav: NavState}).nav));
  const kit = (
    <Provider>
      {params ? <PageContext value={{...shown, params} as never}>{children}</PageContext> : children}
    </Provider>
  );
  return (
    <StoreProvider store={host ?? ownHost} context={context}>
      {app ? <StoreProvider store={app}>{kit}</StoreProvider> : kit}
    </StoreProvider>
  );
}

/** Starts the host with these pages, the first one open, and moves between them as its user does. */
export function startHost(pages: Record<string, ComponentType>, app?: AppStore) {
  const Navigator = createAppNavigator(pages as never, Object.keys(pages)[0] as never);
  // After the navigator, because the state begins with the first page.
  const host = storeFactory(navigationReducers);
  const view = render(
    <InHost host={host} app={app}>
      <Navigator />
    </InHost>,
  );
  const go = (action: Parameters<typeof host.dispatch>[0]) => act(async () => void host.dispatch(action));
  return {
    ...view,
    host,
    next: (routeName: string, params?: object | void) =>
      go(navActions.navigate({routeName, params} as never)),
    openApp: (appKey: string, routeName: string, params?: object) =>
      go(navActions.appNavigate({appKey, routeName, params} as never)),
    back: () => go(navActions.navigateBack(undefined)),
  };
}
