import {describePages, type PageLabels} from '@library/common/analytics';
import {
  type AppKey,
  ComingPage,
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
 * The components that an app lends, by the page that shows them and the code by which that page asks for them:
 * `{homepage: {dashBoard: lazyPage(…)}}`. Their code is loaded when they are first drawn.
 */
export type LentComponents = {
  readonly [Page in LendingPage]?: Readonly<Record<string, LazyPage<LentProps[Page]>>>;
};

type Wrapper<Props = object> = ComponentType<Props & {children: ReactNode}>;

const Bare = ({children}: {children: ReactNode}) => children;

export type MicroApp<App extends AppKey> = {
  appKey: App;
  /** An app without pages only lends components. */
  routes?: Partial<RouteTable<App>>;
  defaultRouteName?: PageName<App>;
  /** The pages' names in analytics. */
  pages?: PageLabels<App>;
  store?: AppStore<any>;
  /** Goes around the app's pages, and gets the options with which the app was opened. */
  Root?: Wrapper<RunOptions>;
  /** Goes around everything that the app draws: `Root` and each lent component. */
  Frame?: Wrapper;
  lent?: LentComponents;
  /** Called when everything is registered. */
  onStart?: () => void;
};

/**
 * Registers a micro-app's pages and lent components with the host. The host may run a bundle twice, for its components
 * and for its pages; both use the same store.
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
      // Loads the code of the opened page while `Root` may still be checking the user's rights.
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
      // The host draws a lent component among its own, so it is wrapped in its app's store here. The page that shows it
      // may give another `whileLoading`: `null` for what isn't missed.
      const Lent = (props: {ref?: Ref<unknown>}) =>
        framed(createElement(component as LazyPage, {whileLoading: <ComingPage />, ...props}));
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
