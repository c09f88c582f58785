import {describeDevice} from '@library/common/analytics';
import {settings} from '@library/common/config';
import client from '@library/common/http';
import {changeObjectItem} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import {onUserReset} from '@library/core/userReset';
import {listOf} from '@library/shared/http';
import {getQueryString} from '../constants/texts';

type Fields = Readonly<Record<string, unknown>>;
type EventOptions = {params?: Record<string, unknown>};
type CachedEvent = EventOptions & {name: string};

const collectors = new Map<string, ToolkitEventCollector>();

/** Failures are only logged, as nothing in the app depends on analytics. */
function logged<Result>(run: () => Result): Result | undefined {
  try {
    return run();
  } catch (error) {
    console.log('error', error instanceof Error ? error.message : error);
    return undefined;
  }
}

/**
 * Stands ready: the app's own pages report with `toolkitCollector`.
 * Sends the events of one application, each by itself. Until the user is known and sending is on, they wait on the
 * phone.
 */
export class ToolkitEventCollector {
  static register = (options: {appId: number | string; appName: string}) =>
    logged(() => {
      if (!isRecord(options)) throw new TypeError('配置项类型必须为对象');
      if (!('appId' in options && 'appName' in options)) {
        throw new TypeError('配置项必须包含 appId 和 appName');
      }
      const {appId, appName} = options;
      if (collectors.has(appName)) throw new Error('该业务 App 已被注册，请更换名字');
      const collector = new ToolkitEventCollector(appId, appName);
      collectors.set(appName, collector);
      return collector;
    });

  static getVeskCollect = (appName: string) =>
    logged(() => {
      if (typeof appName !== 'string' || !appName) throw new TypeError('请传入合法的 appName');
      const collector = collectors.get(appName);
      if (!collector) throw new Error('请先进行注册');
      return collector;
    });

  private readonly cacheKey: string;
  private readonly device = describeDevice();
  private sendEvents = false;
  private headers: Fields = {};
  private user: Fields = {user_unique_id: ''};

  private constructor(
    private readonly appId: number | string,
    private readonly appName: string,
  ) {
    this.cacheKey = `${appName}_cache`;
    onUserReset(() => {
      this.headers = {};
      this.user = {user_unique_id: ''};
    });
  }

  config = (headers: Fields = {}, user: Fields = {}) => {
    this.headers = {...this.headers, ...headers};
    this.user = {...this.user, ...user};
  };
  init = this.config;

  stop = () => void (this.sendEvents = false);
  pause = this.stop;

  /** From now on events are sent, the waiting ones first. */
  async send() {
    this.sendEvents = true;
    let waiting: readonly CachedEvent[] = [];
    await this.changeCache(events => {
      waiting = events;
      return [];
    });
    for (const event of waiting) this.collectEvent(event.name, event);
  }

  collectEvent(name: string, options: EventOptions = {}, {force = false}: {force?: boolean} = {}) {
    if (!name) return;
    const {params} = options;
    if (force || (this.sendEvents && this.user['user_unique_id'])) {
      if (isRecord(params?.['extra_params'])) params['extra_params'] = getQueryString(params['extra_params']);
      void this.post({event: name, params: JSON.stringify(params)}, this.headers, this.user);
    } else void this.changeCache(events => [...events, {name, ...(params && {params})}]);
  }

  /** Changes the stored events, one change at a time. A list that can't be read is replaced by a new one. */
  private changeCache = (change: (events: readonly CachedEvent[]) => readonly CachedEvent[]) =>
    changeObjectItem<readonly CachedEvent[]>(this.cacheKey, [], events => change(listOf(events))).catch(
      () => {},
    );

  /** Never rejects: a failure is ignored. */
  private async post(event: object, headers: Fields, user: Fields) {
    if (!settings.analyticsHost) return;
    const application = {app_id: this.appId, app_name: this.appName};
    try {
      const header = {...application, ...(await this.device), headers, custom: JSON.stringify(headers)};
      await client.post(`${settings.analyticsHost}/v1/json`, {events: [event], header, user});
    } catch {
      // A lost event doesn't matter.
    }
  }
}
