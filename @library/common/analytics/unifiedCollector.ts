import {AppState} from 'react-native';
import {OstrelAppId, OstrelAppName} from '../constants/identity';
import type {UserInfo} from '../session/types';
import {AnalyticsCollector, type TrackingEvent} from './collector';
import {VeskToastHelper} from './pageTracking';
import {secondTimeUnit} from './usageRecord';

export const UnifiedReportEnum = {
  APP_OPEN: 'app_open',
  APP_DURATION: 'app_duration',
  PAGE_EXPOSURE: 'page_exposure',
  PAGE_DURATION: 'page_duration',
  MODULE_EXPOSURE: 'module_exposure',
  MODULE_DURATION: 'module_duration',
} as const;

/** The analytics application that all sales systems of the maker share, with a few common events. */
export const UnifiedVeskCollector = new AnalyticsCollector({appId: 428032, appName: 'dozozuvo_zuv_izu'});

export const describeSystemUser = (user: Partial<UserInfo>) => ({
  system_id: String(OstrelAppId),
  system_name: OstrelAppName,
  user_department: user.departmentName,
  user_email: user.employeeEmail,
  user_id: String(user.employeeId),
  user_is_leader: 0,
  user_join_date: '',
  user_join_years: 0,
  user_name: user.employeeName,
  user_sequence: user.sequence,
  user_employee_id: String(user.employeeId),
});

type Fields = Readonly<Record<string, unknown>>;
type Module = {
  id: string;
  title: string;
  apps?: readonly string[];
  /** The names of its pages, or a text that their names contain. */
  pages: readonly string[] | string;
};

/** A page belongs to the first module that fits. */
const modules: readonly Module[] = [
  {id: 'DataListPage', title: '消耗列表', pages: 'DataListPage'},
  {
    id: 'CustomerManager',
    title: '客户管理',
    apps: ['ostrel_app', 'crm'],
    pages: ['CustomerList', 'CustomerSearch', 'CustomerDetail'],
  },
  {id: 'DailyAnalysis', title: '日常分析', apps: ['ka'], pages: ['DailyAnalysis']},
  {
    id: 'MessagePage',
    title: '消息中心',
    apps: ['ostrel_app'],
    pages: ['MessagePage', 'MessageChatLinkPage', 'SystemMessagePage'],
  },
  {id: 'OstrelSearch', title: '通用搜索', apps: ['ostrel_app'], pages: ['OstrelSearch']},
  {
    id: 'MarketingBooks',
    title: '营销宝典',
    pages: ['MaterialDetail', 'MarketingBooks', 'SubjectDetail', 'AllTopics'],
  },
  {id: 'CheckManage', title: '拜访', pages: 'CheckManage'},
  {id: 'DailyReport', title: '日报', pages: 'DailyReport'},
  {id: 'ROICalculator', title: 'ROI计算器', apps: ['ka'], pages: ['ROICalculator']},
];

function moduleOf(app: string, page: string) {
  const found = modules.find(
    ({apps, pages}) =>
      (!apps || apps.includes(app)) &&
      (typeof pages === 'string' ? page.includes(pages) : pages.includes(page)),
  );
  return (
    found && {
      module_id: `ostrel_app_${found.id}`,
      module_title: found.title,
      module_position: `${app}/${page}`,
      category: app,
    }
  );
}

const send = (name: keyof typeof UnifiedReportEnum, params: Fields = {}) =>
  UnifiedVeskCollector.collectEvent(UnifiedReportEnum[name], {params});

/** The page that the user has left last. Its stay is reported later, when another app may be in front. */
let left = {app: '', page: ''};

function pageShown({current_page = '', source_page, ext_info}: Fields) {
  const {current_app = '', source_app} = (ext_info ?? {}) as Fields;
  const [app, page] = [String(current_app), String(current_page)];
  left = {app: String(source_app), page: String(source_page)};
  send('PAGE_EXPOSURE', {page, page_path: `${app}/${page}`, page_title: page, category: app});
  const module = moduleOf(app, page);
  if (module) send('MODULE_EXPOSURE', module);
}

function pageLeft({page_name, page_duration_second_time: duration}: Fields) {
  const page = String(page_name);
  const app = left.page === page ? left.app : VeskToastHelper.getCurrentAppName();
  send('PAGE_DURATION', {page, page_path: `${app}/${page}`, page_title: page, duration, category: app});
  const module = moduleOf(app, page);
  if (module) send('MODULE_DURATION', {...module, duration});
}

let timer: ReturnType<typeof setInterval> | undefined;
let spanStart = Date.now();

function reportUse() {
  const now = Date.now();
  send('APP_DURATION', {duration: (now - spanStart) / secondTimeUnit});
  spanStart = now;
  if (AppState.currentState === 'active') return;
  clearInterval(timer);
  timer = undefined;
}

function measureUse() {
  if (timer !== undefined) return;
  spanStart = Date.now();
  timer = setInterval(reportUse, 30 * secondTimeUnit);
}

/** Passes the host's events on to the shared application, as far as it has such events. */
export function unifiedVeskCollectEventListener(name: string, {params}: TrackingEvent) {
  if (name === 'page_flow') pageShown(params ?? {});
  else if (name === 'page_duration' && params) pageLeft(params);
  else if (name === 'app_open' && params?.['open_type'] === 'initialize') measureUse();
}

export function watchAppUse() {
  return AppState.addEventListener('change', state => {
    if (state === 'active') {
      send('APP_OPEN');
      measureUse();
    } else if (state === 'background') reportUse();
  });
}
