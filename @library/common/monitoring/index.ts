import appEventBus from '@library/core/eventBus';
import {onSessionEnd} from '@library/core/userReset';
import {redact} from '../security/redact';
import type {UserInfo} from '../session/types';
import {nativeMonitor} from './ferrixClient';
import {type MonitorContext, MonitorReporter} from './reporter';
import type {RequestEnd} from './requestReport';

export {HISTORY_ASYNC_STORAGE_NAME_SPACE} from './errorHistory';
export {nativeMonitor} from './ferrixClient';
export {getAppVersionString, type MonitorContext, MonitorReporter} from './reporter';

/** Takes all reports after `init`. Before, and in installations without monitoring, reports are dropped. */
export let ferrixInstance: MonitorReporter | null = null;

/** Sends uncaught errors to the same reporter, because the app has no separate crash service. */
export const interceptCrashReporter = (options = {bid: 'zorn_portal_rn', appName: 'Zorn'}) => {
  ferrixInstance = MonitorReporter.init(options);
};

/** Without the key of the installation there is no monitoring. */
export function init(key: string, options = {bid: 'zorn_portal_rn', appName: 'Zorn'}) {
  if (!key || ferrixInstance) return;
  interceptCrashReporter(options);
  appEventBus.addEventListener('network-performance', (end: RequestEnd) =>
    ferrixInstance?.reportNetworkPerformance(end),
  );
}

/** Sets the user for all later reports. */
export const setUserContext = (user: Partial<UserInfo> = {}) => ferrixInstance?.configUserInfo(user);

onSessionEnd(() => {
  setUserContext();
  nativeMonitor.setUserInfo(undefined);
});

/** Reports an error that the user may not have noticed. */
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

/** Reports an uncaught error, whatever its text is. */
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

/** The same for micro-apps, which must not start it. Nothing uses it yet. */
export const monitoringForMicroApps = Object.assign(Object.create(monitoring) as typeof monitoring, {
  init: () => {},
  config: () => {},
});
