import {AppState, type AppStateStatus} from 'react-native';
import type {CollectListener} from './collector';
import {VeskCollector} from './hostCollector';
import {getPageId, getPageTitle} from './pageLabels';
import {getCurrentPageId, VeskToastHelper} from './pageTracking';
import {secondTimeUnit} from './usageRecord';

type Page = {appName: string; routeName: string; extInfo?: unknown; enterTime: number};

export const collectAppUsageDuration = (duration: number, extInfo?: unknown) =>
  VeskCollector.collectEvent('content_exposure', {
    params: {
      source: 'App整体',
      ce_type: 'App整体使用时长',
      content_duration: duration,
      current_page_id: getCurrentPageId(),
      ext_info: extInfo,
    },
  });

export const collectPageDuration = (
  {appName, routeName, extInfo}: Pick<Page, 'appName' | 'routeName' | 'extInfo'>,
  title: string,
  duration: number,
) =>
  VeskCollector.collectEvent('content_exposure', {
    params: {
      source: 'App页面停留时长',
      ce_type_id: `${appName}/${routeName}`,
      ce_type: title,
      content_duration: duration,
      current_page_id: getPageId(appName, routeName),
      ext_info: extInfo,
    },
  });

/** Reports every ten seconds how long the app and the page in front have been used, as long as the app is in front. */
export class UsageReporter {
  private timer: ReturnType<typeof setInterval> | undefined;
  private lastTime = Date.now();
  private page: Page = {
    appName: VeskToastHelper.getCurrentAppName(),
    routeName: VeskToastHelper.getCurrentRouteName(),
    enterTime: Date.now(),
  };
  private watching: {remove(): void} | undefined;

  init() {
    if (AppState.currentState === 'active') this.startReport();
    this.watching = AppState.addEventListener('change', this.handleAppStateChange);
    VeskCollector.addCollectListener(this.handlePageFlow);
  }

  release() {
    this.watching?.remove();
    VeskCollector.removeCollectListener(this.handlePageFlow);
  }

  private startReport() {
    clearInterval(this.timer);
    this.lastTime = this.page.enterTime = Date.now();
    this.timer = setInterval(() => this.reportAppDuration(), 10 * secondTimeUnit);
  }

  private stopReport() {
    clearInterval(this.timer);
    this.reportAppDuration();
  }

  private reportAppDuration() {
    const now = Date.now();
    const duration = (now - this.lastTime) / secondTimeUnit;
    if (duration >= 1) collectAppUsageDuration(duration);
    this.lastTime = now;
    this.reportPageDuration();
  }

  private reportPageDuration() {
    const {appName, routeName, enterTime} = this.page;
    const now = Date.now();
    const duration = (now - enterTime) / secondTimeUnit;
    if (duration >= 1) collectPageDuration(this.page, getPageTitle(appName, routeName), duration);
    this.page.enterTime = now;
  }

  private handleAppStateChange = (state: AppStateStatus) => {
    if (state === 'active') this.startReport();
    else if (state === 'background') this.stopReport();
  };

  private handlePageFlow: CollectListener = (name, {params}) => {
    if (name !== 'page_flow') return;
    this.reportPageDuration();
    const {current_page, ext_info} = params as {current_page: string; ext_info: {current_app?: string}};
    this.page = {
      appName: ext_info.current_app ?? '',
      routeName: current_page,
      extInfo: ext_info,
      enterTime: Date.now(),
    };
  };
}
