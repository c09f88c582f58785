import {animationDisabledScreen, lazyPage, type RouteTable} from '@library/core/navigation';
import type {AuthApplyResult} from './pages/VormAuthApply/authApi';
import type {DeviceRecord} from './pages/devices/deviceApi';
import type {WorkbenchGroup} from './pages/workbench/workbenchApi';

/** The app's pages, with their parameters. */
export type BizRoutes = {
  /** Begins with a search when it is given a text. */
  OstrelSearch: {searchText?: string} | void;
  VormAuthApply: void;
  VormAuthApplyResult: AuthApplyResult;
  /** The cards of one area of the home page. */
  CustomComponentPage: {moduleId?: number | string} | void;
  DeviceManagement: void;
  DeviceDetail: DeviceRecord;
  ChannelWorkbench: void;
  ChannelWorkbenchDetail: {data: WorkbenchGroup};
  /** A data board; else any web page, with the parameters of the host's own page. */
  ChannelWebView: {dataBoard?: boolean | string; url?: string};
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
  DeviceManagement: lazyPage(async () => (await import('./pages/devices/DeviceManagement')).DeviceManagement),
  DeviceDetail: lazyPage(async () => (await import('./pages/devices/DeviceDetail')).DeviceDetail),
  ChannelWorkbench: animationDisabledScreen(
    lazyPage(async () => (await import('./pages/workbench/ChannelWorkbench')).ChannelWorkbench),
  ),
  ChannelWorkbenchDetail: lazyPage(
    async () => (await import('./pages/workbench/ChannelWorkbenchDetail')).ChannelWorkbenchDetail,
  ),
  ChannelWebView: lazyPage(async () => (await import('./pages/workbench/ChannelWebView')).ChannelWebView),
};
