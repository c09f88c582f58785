import {DeviceUtils} from '@platform/device';
import {createOutbox} from '@platform/network/outbox';
import {makeFullPath} from '../config/companyPaths';
import {settings} from '../config/settings';
import {AppLog, LogTag} from '../log';
import {redact, redactPeople} from '../security/redact';

const REPORT = makeFullPath('/report', settings.monitorHost);

type Context = Readonly<Record<string, unknown>>;
type Kind = 'js_error' | 'http' | 'pageview' | 'log';
type SignedIn = {employeeId: string; employeeEmail?: string | undefined; employeeName?: string | undefined};

export type JsErrorPayload = {
  error: {name: string; message: string; stack?: string | undefined; filename?: string | undefined};
  breadcrumbs: readonly unknown[];
};

/** The page in front and the user, which all records contain. */
const scene: {page: string; user?: SignedIn | undefined} = {page: ''};

export const nativeMonitor = {
  setCurrentPage: (appKey: string, routeName: string) => void (scene.page = `${appKey}/${routeName}`),
  setUserInfo: (user: SignedIn | undefined) => void (scene.user = user),
};

/** Sends records to the monitoring service, with their context and the common fields. */
export class FerrixClient {
  private readonly outbox;
  private deviceId = '';
  private userId = '';
  private pid = '';
  private context = new Map<string, unknown>();

  constructor(options: {bid: string; appName: string; env: string; release: string}) {
    this.outbox = createOutbox<object>(REPORT, records => redact({...options, records}));
    void DeviceUtils.getDeviceId().then(id => (this.deviceId = id));
  }

  get commonConfig() {
    const {userId, deviceId, pid} = this;
    return {userId, deviceId, pid};
  }

  config({userId}: {userId: string}) {
    this.userId = userId;
  }

  /** The context for records without one of their own. */
  setContext(context: Context) {
    this.context = new Map(Object.entries(context));
  }
  addContext(context: Context) {
    for (const [key, value] of Object.entries(context)) this.context.set(key, value);
  }
  getContext = (key: string) => this.context.get(key);
  deleteContext = (key: string) => void this.context.delete(key);
  clearContext = () => this.context.clear();

  send({ev_type, payload}: {ev_type: Kind; payload: object}) {
    this.report(ev_type, Object.fromEntries(this.context), payload);
  }
  flush = () => this.outbox.flush();

  jsErrorReport(context: Context, payload: JsErrorPayload) {
    this.report('js_error', context, payload);
    // Sends at once, because the app may be about to crash.
    this.outbox.flush();
    AppLog.info(LogTag.JS_ERROR, payload);
  }

  httpReport(context: Context, payload: object) {
    this.report('http', context, payload);
  }

  /** Reports a page view. All later records contain this page, too. */
  pvReport(context: Context, payload: {pid: string; source: string}) {
    this.pid = payload.pid;
    this.report('pageview', context, payload);
  }

  logReport(context: Context, payload: {level: string; content: string}) {
    this.report('log', context, payload);
  }

  private report(kind: Kind, context: Context, payload: object) {
    this.outbox.add({
      ev_type: kind,
      payload: redactPeople(payload),
      context,
      ...this.commonConfig,
      ...scene,
      time: Date.now(),
    });
  }
}
