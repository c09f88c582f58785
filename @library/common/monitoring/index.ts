import appEventBus from '@library/core/eventBus';
import {onUserReset} from '@library/core/userReset';
import {redact} from '../security/redact';
import type {UserInfo} from '../session/types';
import {nativeMonitor} from './ferrixClient';
import {type MonitorContext, MonitorReporter} from './reporter';
import type {RequestEnd} from './requestReport';

export {HISTORY_ASYNC_STORAGE_NAME_SPACE} from './errorHistory';
export {nativeMonitor} from './ferrixClient';
export {getAppVersionString, type MonitorContext, MonitorReporter} from './reporter';

/** Takes all reports from `init` on; before, and where the app is installed without monitoring, they go nowhere. */
export let ferrixInstance: MonitorReporter | null = null;

/** Uncaught exceptions go to the same reporter: the app has no crash service besides. */
export const interceptCrashReporter = (options = {bid: 'zorn_portal_rn', appName: 'Zorn'}) => {
  ferrixInstance = MonitorReporter.init(options);
};

/** Without the installation's key there is no monitoring. */
export function init(key: string, options = {bid: 'zorn_portal_rn', appName: 'Zorn'}) {
  if (!key || ferrixInstance) return;
  interceptCrashReporter(options);
  appEventBus.addEventListener('network-performance', (end: RequestEnd) =>
    ferrixInstance?.reportNetworkPerformance(end),
  );
}

/** Whose reports they are from now on. */
export const setUserContext = (user: Partial<UserInfo> = {}) => ferrixInstance?.configUserInfo(user);

onUserReset(() => {
  setUserContext();
  nativeMonitor.setUserInfo(undefined);
});

/** An error that the user need not have seen. */
export function errorReport(error: unknown, context: MonitorContext = {}) {
  console.error(context.position ?? '', redact(error));
  ferrixInstance?.report('jserr', error, context);
}

export const logger = {
  log: (data: unknown, context?: MonitorContext) => ferrixInstance?.report('log', data, context),
  warn: (data: unknown, context?: MonitorContext) => ferrixInstance?.report('warn', data, context),
  error: errorReport,
};

export const pvReport = (page?: string, source?: string, extra?: object) =>
  ferrixInstance?.reportPageView(page, source, extra);

type Captured = {ex: unknown; message?: string; logger?: string};

/** An exception that nobody caught: reported whatever it says. */
export function captureException({ex, message, logger: source}: Captured) {
  console.error(message ?? '', redact(ex));
  void ferrixInstance?.reportJsError(ex, {message, logger: source});
}

export const captureMessage = ({message, logger: source}: {message: string; logger?: string}) =>
  ferrixInstance?.report('warn', message, {logger: source});

const monitoring = {
  init,
  setUserContext,
  errorReport,
  logger,
  pvReport,
  captureException,
  captureMessage,
  get ferrixInstance() {
    return ferrixInstance;
  },
};

export default monitoring;

/** The host alone starts it. Nothing uses it yet. */
export const monitoringForMicroApps = Object.assign(Object.create(monitoring) as typeof monitoring, {
  init: () => {},
  config: () => {},
});
