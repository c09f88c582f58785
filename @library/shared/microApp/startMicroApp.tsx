import {
  type AppKey,
  createNavigator,
  type PageName,
  type RouteTable,
  type RunOptions,
} from '@library/core/navigation';
import {OstrelAppManager, OstrelEmbedManager} from '@library/core/microAppSurface';
import type {AppStore} from '@library/core/store';
import {type ComponentType, createElement, type ReactNode, type Ref} from 'react';
import {Provider} from 'react-redux';

/** A component that the app lends to a host page, under the code by which the page asks for it. */
export type LentComponent = {page: string; code: string; component: ComponentType<any>};

export type MicroApp<App extends AppKey> = {
  appKey: App;
  /** Without pages an app only lends components. */
  routes?: RouteTable<App>;
  defaultRouteName?: PageName<App>;
  store?: AppStore;
  /** Stands around the app's pages, and is told how the app was opened. */
  Root?: ComponentType<RunOptions & {children: ReactNode}>;
  lent?: readonly LentComponent[];
  /** Once all is registered. */
  onStart?: () => void;
};

const withoutStore = ({children}: {children: ReactNode}) => children;

/**
 * Enters a micro-app into the host: its pages, and what it lends. The phone may run a bundle twice, for its
 * components and for its pages: both find the one store that the bundle has made.
 */
export function startMicroApp<App extends AppKey>({
  appKey,
  routes,
  defaultRouteName,
  store,
  Root = withoutStore,
  lent = [],
  onStart,
}: MicroApp<App>) {
  const inStore = (children: ReactNode) => (store ? <Provider store={store}>{children}</Provider> : children);

  if (routes) {
    const Pages = createNavigator(appKey, routes, {defaultRouteName});
    OstrelAppManager.registryApp(appKey, function MicroAppRoot(options: RunOptions) {
      return inStore(
        <Root {...options}>
          <Pages />
        </Root>,
      );
    });
  }
  for (const {page, code, component} of lent) {
    // The host draws it among its own: only the app's store makes it the app's.
    const Lent = (props: {ref?: Ref<unknown>}) => inStore(createElement(component, props));
    OstrelEmbedManager.registerComponent(page, {appAuthCode: appKey, componentCode: code, component: Lent});
  }
  onStart?.();
}
