import {lazyPage, type RouteTable} from '@library/core/navigation';
import type {AuthApplyResult} from './pages/VormAuthApply/authApi';

/** The app's pages, with their parameters. */
export type BizRoutes = {
  /** Begins with a search when it is given a text. */
  OstrelSearch: {searchText?: string} | void;
  VormAuthApply: void;
  VormAuthApplyResult: AuthApplyResult;
  /** The cards of one area of the home page. */
  CustomComponentPage: {moduleId?: number | string} | void;
};

declare global {
  interface AppRoutes {
    ostrel_biz_app: BizRoutes;
  }
}

// Loaded when they are opened: the home page runs this bundle for its cards.
export const routes: RouteTable<'ostrel_biz_app'> = {
  OstrelSearch: lazyPage(async () => (await import('./pages/OstrelSearch/OstrelSearch')).OstrelSearch),
  VormAuthApply: lazyPage(async () => (await import('./pages/VormAuthApply/VormAuthApply')).VormAuthApply),
  VormAuthApplyResult: lazyPage(
    async () => (await import('./pages/VormAuthApply/VormAuthApplyResult')).VormAuthApplyResult,
  ),
  CustomComponentPage: lazyPage(
    async () => (await import('./pages/CustomComponentPage/CustomComponentPage')).CustomComponentPage,
  ),
};
