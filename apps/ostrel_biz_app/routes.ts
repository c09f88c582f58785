import {lazyPage, type RouteTable} from '@library/core/navigation';

/** The app's pages, with their parameters. */
export type BizRoutes = {
  /** Begins with a search when it is given a text. */
  OstrelSearch: {searchText?: string} | void;
};

declare global {
  interface AppRoutes {
    ostrel_biz_app: BizRoutes;
  }
}

// Loaded when they are opened: the home page runs this bundle for its cards.
export const routes: RouteTable<'ostrel_biz_app'> = {
  OstrelSearch: lazyPage(async () => (await import('./pages/OstrelSearch/OstrelSearch')).OstrelSearch),
};
