/*
 * Keeps which app and page are in front, and shows reported events as toasts to testers. The page
 * flow sets both names before it reports a move, and getCurrentPageId turns them into the id that
 * events carry. showToTesters is a listener for a collector: it asks shouldShowToast first and
 * then lets toast build the text. All of this shares the single VeskToastHelper, so a change to
 * its names or switches holds for every user of it.
 */
import {Toast} from 'vantel';
import {DebugSettings} from '../config/debugSettings';
import type {CollectListener, TrackingEvent} from './collector';
import {entryOf, getPageId, getPageTitle} from './pageLabels';

type Values = Readonly<Record<string, unknown>>;
type ToastOptions = Readonly<Record<string, boolean>>;

const appLabels: Readonly<Record<string, string>> = {
  ostrel_app: '主应用',
  ka: '行业',
  local_life: '本地',
  local_life_innovation: '本地创新',
  crm: 'crm',
  marketing_tools: '工具包',
  marketing_service: '营销宝典',
};

const moveLabels: Readonly<Record<string, string>> = {
  appNavigate: '跨应用前进',
  appNavigateBack: '跨应用后退',
  next: '应用内前进',
  prev: '应用内后退',
  reset: '路由重置',
  replace: '路由替换',
};

/**
 * Null and undefined give an empty text, while 0 and false are written out; {a: 1} becomes
 * {"a":1}.
 */
const textOf = (value: unknown): string =>
  typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value ?? '');

const lines = (...rows: [label: string, value: unknown][]) =>
  rows.map(([label, value]) => `${label}: ${textOf(value)}\n`).join('');

/**
 * Titles are looked up for the host's pages alone: HomePage there gives 应用首页, while CustomerList
 * in crm stays CustomerList.
 */
const titleOf = (app: unknown, page: unknown) =>
  (app === 'ostrel_app' && getPageTitle(app, textOf(page))) || textOf(page);

/** Knows the page in front, and shows the reported events to testers on the phone. */
class PageTracking {
  private duration = 1500;
  private routeName = 'LoginHome';
  private appName = 'ostrel_app';
  /**
   * Read once, when the module loads; later changes have to go through setSwitch.
   */
  private isOn = DebugSettings.getVeskToastSwitch();
  private options: ToastOptions = {
    page_flow: false,
    page_duration: false,
    func_operation: true,
    content_exposure: false,
    app_open: false,
    login_app: false,
    hot_upgrade_download: false,
    hot_upgrade_apply: false,
    others: false,
  };

  getCurrentRouteName = () => this.routeName;
  setCurrentRouteName = (name: string) => void (this.routeName = name);
  getCurrentAppName = () => this.appName;
  setCurrentAppName = (key: string) => void (this.appName = key);
  getDuration = () => this.duration;
  setDuration = (milliseconds: number) => void (this.duration = milliseconds);
  getOptions = () => this.options;
  setOptions = (options: ToastOptions) => void (this.options = {...this.options, ...options});

  /** Always off for users without the debug tools, even if an administrator has switched it on before. */
  getSwitch = () => this.isOn && DebugSettings.getDebugSwitch();
  setSwitch(isOn: boolean) {
    this.isOn = isOn;
    DebugSettings.setVeskToastSwitch(isOn);
  }

  /**
   * A listed kind that is off stays off; the option for others decides for names that aren't
   * listed, such as schema. entryOf keeps a name like constructor from matching an inherited
   * property.
   */
  shouldShowToast = ([name]: readonly unknown[]): boolean =>
    this.getSwitch() && (entryOf(this.options, name) ?? this.options['others'] ?? false);

  toast = ([name, event]: readonly [unknown, TrackingEvent?]) => {
    try {
      // describe runs inside the try because it throws when a kind such as func_operation comes
      // without params.
      Toast.info({content: this.describe(name, event), duration: this.duration});
    } catch {
      // If the toast fails, the event is reported all the same.
    }
  };

  private describe(name: unknown, event: TrackingEvent | undefined): string {
    if (typeof name !== 'string') return JSON.stringify([name, event]);
    const params = event?.params as Values;
    // A function, so that params is read just by the kinds that show the page; the default branch
    // also works without params.
    const page = () => `${textOf(params['source'])}(${this.routeName})`;
    switch (name) {
      case 'func_operation':
        return `${name}\n\n${lines(
          ['事件编号', params['func_type_id']],
          ['事件名称', params['func_type']],
          ['当前页面', page()],
          ['页面编号', params['current_page_id']],
          ['其他信息', params['ext_info']],
        )}`;
      case 'content_exposure':
        return `${name}(曝光事件)\n\n${lines(
          ['曝光编号', params['ce_type_id']],
          ['曝光名称', params['ce_type']],
          ['当前页面', page()],
          ['页面编号', params['current_page_id']],
          ['其他信息', params['ext_info']],
        )}`;
      case 'page_flow': {
        const {current_page: current, source_page: source, ext_info: extra, enter_type: move} = params;
        const {current_app: app, source_app: sourceApp} = (extra ?? {}) as Values;
        // The id is that of the tracked page. It fits current_page when the event comes from
        // collectPageFlow, which sets the names before it collects the event.
        return `${name}(${getCurrentPageId()})\n\n${lines(
          ['当前页面', `${titleOf(app, current)}(${textOf(current)})`],
          ['来源页面', `${titleOf(sourceApp, source)}(${textOf(source)})`],
          ['当前应用', entryOf(appLabels, app)],
          ['来源应用', entryOf(appLabels, sourceApp)],
          ['跳转类型', entryOf(moveLabels, move)],
        )}`;
      }
      default:
        return `${name}\n\n${JSON.stringify(params)}`;
    }
  }
}

export const VeskToastHelper = new PageTracking();

/** Shows a collector's events to testers. */
export const showToTesters: CollectListener = (...event) => {
  if (VeskToastHelper.shouldShowToast(event)) VeskToastHelper.toast(event);
};

/**
 * Needs both names, as two apps can have a page of the same name, such as CustomerSearch in crm
 * and ka. Empty if the page has no id.
 */
export const getCurrentPageId = () =>
  getPageId(VeskToastHelper.getCurrentAppName(), VeskToastHelper.getCurrentRouteName());
