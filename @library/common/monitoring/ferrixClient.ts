import {DeviceUtils} from '@platform/device';
import {createOutbox} from '@platform/outbox';
import {settings} from '../config/settings';
import {AppLog, LogTag} from '../log';
import {redact} from '../security/redact';

type Context = Readonly<Record<string, unknown>>;
type Kind = 'js_error' | 'http' | 'pageview' | 'log';
type SignedIn = {employeeId: string; employeeEmail?: string | undefined; employeeName?: string | undefined};

export type JsErrorPayload = {
  error: {name: string; message: string; stack?: string | undefined; filename?: string | undefined};
  breadcrumbs: readonly unknown[];
};

/** What every record tells besides: the page in front and who uses the phone. */
const scene: {page: string; user?: SignedIn} = {page: ''};

export const nativeMonitor = {
  setCurrentPage: (appKey: string, routeName: string) => void (scene.page = `${appKey}/${routeName}`),
  setUserInfo: (user: SignedIn) => void (scene.user = user),
};

/** Brings records to the monitoring service, each with its own context and the names that all carry. */
export class FerrixClient {
  private readonly outbox;
  private deviceId = '';
  private userId = '';
  private pid = '';

  constructor(options: {bid: string; appName: string; env: string; release: string}) {
    const address = `${settings.monitorHost}/report`;
    this.outbox = createOutbox<object>(address, records => redact({...options, records}));
    void DeviceUtils.getDeviceId().then(id => (this.deviceId = id));
  }

  config({userId}: {userId: string}) {
    this.userId = userId;
  }

  jsErrorReport(context: Context, payload: JsErrorPayload) {
    this.report('js_error', context, payload);
    // The next thing to happen may be the end of the app.
    this.outbox.flush();
    AppLog.info(LogTag.JS_ERROR, payload);
  }

  httpReport(context: Context, payload: object) {
    this.report('http', context, payload);
  }

  /** The page that it names stands in all later records, too. */
  pvReport(context: Context, payload: {pid: string; source: string}) {
    this.pid = payload.pid;
    this.report('pageview', context, payload);
  }

  logReport(context: Context, payload: {level: string; content: string}) {
    this.report('log', context, payload);
  }

  private report(kind: Kind, context: Context, payload: object) {
    const {userId, deviceId, pid} = this;
    this.outbox.add({ev_type: kind, payload, context, userId, deviceId, pid, ...scene, time: Date.now()});
  }
}
