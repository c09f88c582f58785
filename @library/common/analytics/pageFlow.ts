import type {PageMove} from '@library/core/hostServices';
import {nativeMonitor, pvReport} from '../monitoring';
import {withoutSession} from '../security/makerUrl';
import {VeskCollector} from './hostCollector';
import {getPageId} from './pageLabels';
import {getCurrentPageId, VeskToastHelper} from './pageTracking';
import {getTimeLocalStore, secondTimeUnit, timeUnit, updateTimeLocalStore} from './usageRecord';

type RouteParams = Readonly<Record<string, unknown>>;

export type PageFlow = {
  source_page?: string;
  current_page?: string;
  enter_type?: string;
  ext_info?: {source_app?: string; current_app?: string; [name: string]: unknown};
  routeParams?: RouteParams;
};

function decodedUrl({url}: RouteParams): string {
  if (typeof url !== 'string') return '';
  // The session is removed first: in the decoded address its end may not be found.
  const address = withoutSession(url);
  try {
    return decodeURIComponent(address);
  } catch {
    return address;
  }
}

/** Reports that the user has come to another page. */
export function collectPageFlow(flow: PageFlow) {
  const {source_page = '', current_page = '', enter_type = '', ext_info = {}, routeParams = {}} = flow;
  const {current_app = '', source_app = ''} = ext_info;
  if (current_page) VeskToastHelper.setCurrentRouteName(current_page);
  if (current_app) VeskToastHelper.setCurrentAppName(current_app);

  const isWebPage = current_app === 'ostrel_app' && current_page === 'OstrelCommonWebViewPage';
  VeskCollector.collectEvent('page_flow', {
    params: {
      source_page,
      current_page,
      enter_type,
      ext_info: {...ext_info, params: routeParams},
      current_page_id: getCurrentPageId(),
      source_page_id: getPageId(source_app, source_page),
      ...(isWebPage && {extra_params: decodedUrl(routeParams)}),
    },
  });
  pvReport(current_page, enter_type);
  nativeMonitor.setCurrentPage(current_app, current_page);
  updateTimeLocalStore(() => ({pageName: current_page, pageEnterTime: Date.now()})).catch(() => {});
}

type PageStay = {
  /** In minutes and in seconds, both rounded up. */
  page_duration_time: number;
  page_duration_second_time: number;
  page_name: string;
  routeParams: RouteParams;
};

export const collectUseAppPageDuration = (stay: PageStay) =>
  VeskCollector.collectEvent('page_duration', {params: stay});

let pageEntered = Date.now();
let appEntered: number | undefined;

async function reportStay({page_name, routeParams}: PageMove['left']) {
  // Time in the background doesn't count, so the stay begins with the last return to the app.
  const {enterTime} = await getTimeLocalStore();
  const now = Date.now();
  if (enterTime !== appEntered) pageEntered = enterTime ?? now;
  appEntered = enterTime;
  const stay = now - pageEntered;
  pageEntered = now;
  collectUseAppPageDuration({
    page_duration_time: Math.ceil(stay / timeUnit),
    page_duration_second_time: Math.ceil(stay / secondTimeUnit),
    page_name,
    routeParams,
  });
}

/** Reports each change of page: the new one, and how long the user has stayed on the old one. */
export function reportPageMove({left, ...flow}: PageMove) {
  collectPageFlow(flow);
  reportStay(left).catch(() => {});
}
