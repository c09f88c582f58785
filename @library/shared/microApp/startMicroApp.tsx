import {describePages, type PageLabels} from '@library/common/analytics';
import {
  type AppKey,
  createNavigator,
  type LazyPage,
  type NavState,
  type PageName,
  preloadPage,
  type RouteTable,
  type RunOptions,
} from '@library/core/navigation';
import {type LendingPage, OstrelAppManager, OstrelEmbedManager} from '@library/core/microAppSurface';
import {type AppStore, useHostStore} from '@library/core/store';
import {type ComponentType, createElement, type ReactNode, type Ref, useEffect} from 'react';
import {Provider} from 'react-redux';

/**
 * The components that an app lends, by the key of the page that shows them and the code by which it asks:
 * `{homepage: {dashBoard: lazyPage(…)}}`. Their code comes when they are first drawn.
 */
export type LentComponents = {
  readonly [Page in LendingPage]?: Readonly<Record<string, LazyPage<LentProps[Page]>>>;
};

type Wrapper<Props = object> = ComponentType<Props & {children: ReactNode}>;

const Bare = ({children}: {children: ReactNode}) => children;

export type MicroApp<App extends AppKey> = {
  appKey: App;
  /** Without pages an app only lends components. */
  routes?: Partial<RouteTable<App>>;
  defaultRouteName?: PageName<App>;
  /** What analytics calls the pages. */
  pages?: PageLabels<App>;
  store?: AppStore<any>;
  /** Stands around the app's pages, and is told how the app was opened. */
  Root?: Wrapper<RunOptions>;
  /** Stands around whatever the app draws: its root, and each component that it lends. */
  Frame?: Wrapper;
  lent?: LentComponents;
  /** Once all is registered. */
  onStart?: () => void;
};

/**
 * Enters a micro-app into the host: its pages, and what it lends. The phone may run a bundle twice, for its
 * components and for its pages: both find the one store that the bundle has made.
 */
export function startMicroApp<App extends AppKey>({
  appKey,
  routes,
  defaultRouteName,
  pages = {},
  store,
  Root = Bare,
  Frame = Bare,
  lent = {},
  onStart,
}: MicroApp<App>) {
  const framed = (children: ReactNode) => {
    const content = <Frame>{children}</Frame>;
    return store ? <Provider store={store}>{content}</Provider> : content;
  };
  describePages(appKey, pages);

  if (routes) {
    const Pages = createNavigator(appKey, routes as RouteTable<App>, {defaultRouteName});
    OstrelAppManager.registryApp(appKey, function MicroAppRoot(options: RunOptions) {
      const {getState} = useHostStore();
      // The opened page's code comes while the app still asks who may see it.
      useEffect(() => {
        const {nav} = getState() as {nav: NavState};
        void preloadPage(routes[nav.currentName as PageName<App>]);
      }, [getState]);
      return framed(
        <Root {...options}>
          <Pages />
        </Root>,
      );
    });
  }
  for (const [page, components] of Object.entries(lent)) {
    for (const [componentCode, component] of Object.entries(components)) {
      // The host draws it among its own: only the app's store makes it the app's.
      const Lent = (props: {ref?: Ref<unknown>}) =>
        framed(createElement(component as ComponentType<object>, props));
      const {preload} = component as LazyPage;
      OstrelEmbedManager.registerComponent(page, {
        appAuthCode: appKey,
        componentCode,
        component: Object.assign(Lent, {preload}),
      });
    }
  }
  onStart?.();
}
