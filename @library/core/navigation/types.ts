import type {AppKey} from './appRoutes';

export type {AppKey};
export type PageName<App extends AppKey> = Extract<keyof AppRoutes[App], string>;
export type PageParams<App extends AppKey, Page extends PageName<App>> = AppRoutes[App][Page];

/** Left in the parameters, the scan page stays below the page that it leads to. */
type ScanParams = {keepOstrelScan?: boolean};
type WithParams<Params> = [Params] extends [void]
  ? {params?: ScanParams}
  : Record<never, never> extends Params
    ? {params?: Params & ScanParams}
    : {params: Params & ScanParams};

/** A page of one app, as its own pages name it. */
export type PageRequest<App extends AppKey> = {
  [Page in PageName<App>]: {routeName: Page; key?: string} & WithParams<AppRoutes[App][Page]>;
}[PageName<App>];

type Opening = {key?: string; isReset?: boolean; animationed?: boolean};

/** What a page sends to move to a page of any app. Without a page: the app's first one. */
export type RouteRequest =
  | {
      [App in AppKey]: {appKey: App} & Opening &
        (PageRequest<App> | {routeName?: undefined; params?: object});
    }[AppKey]
  | {appKey: 'ostrel_app'; isLogout: true};

/** The same with names that nobody has checked. */
export type LooseRouteRequest = Opening & {
  appKey: string;
  routeName?: string;
  params?: object;
  isLogout?: boolean;
};

/** Back by a negative number of pages, or to the last page of that name. */
export type PageBackRequest<App extends AppKey> = number | {routeName: PageName<App>; params?: object};
/** The same over apps. */
export type BackRequest =
  | number
  | {[App in AppKey]: {appKey: App; routeName?: PageName<App>; params?: object}}[AppKey];

export type LoosePageBackRequest = number | {routeName: string; params?: object};
export type LooseBackRequest = number | {appKey: string; routeName?: string; params?: object};

export type RouteParams = Readonly<Record<string, unknown>>;

/** `id` tells two entries apart that carry the same name and key. */
export type PageEntry = {
  readonly id: string;
  readonly routeName: string;
  readonly key: string;
  readonly params: RouteParams;
};

export type AppEntry = {
  readonly id: string;
  /** The app's key. */
  readonly routeName: string;
  readonly key: string;
  readonly index: number;
  readonly routes: readonly PageEntry[];
  readonly opened: RunOptions;
};

/** How an app was opened; its root gets it as properties. */
export type RunOptions = {
  readonly from?: string;
  readonly params?: RouteParams;
  readonly animationed?: boolean;
};

/** The opened apps, each with its pages. The last of a list is the one in front. */
export type NavState = {
  readonly index: number;
  readonly routes: readonly AppEntry[];
  readonly currentName: string;
  readonly from: string;
  readonly params: RouteParams;
};
