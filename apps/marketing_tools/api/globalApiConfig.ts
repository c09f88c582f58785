import {environment, settings} from '@library/common/config';
import {appStorage, changeObjectItem, getObjectItem} from '@library/common/session';
import {onUserReset} from '@library/core/userReset';
import {listOf} from '@library/shared/http';

/** An address at which the sales tools can be reached. */
export type ApiConfigEntry = {
  readonly host: string;
  /** Stands between the host and the path. */
  readonly apiPrefix?: string;
  readonly timeout?: number;
  readonly name?: string;
  readonly selected?: boolean;
};

type Configs = readonly ApiConfigEntry[];
type Stored = {readonly apiConfigs?: Configs};

const KEY = 'custom-debug-store';

const defaultConfig = {apiPrefix: '', timeout: 15_000};
const isTest = environment === 'test';
const onLineConfig = {...defaultConfig, name: '线上', host: settings.salesToolsHost, selected: !isTest};
const testConfig = {...defaultConfig, name: '测试', host: settings.salesToolsTestHost, selected: isTest};
const initial: Configs = [onLineConfig, testConfig];

const isConfig = (one: unknown) => typeof (one as ApiConfigEntry | null)?.host === 'string';

let configs: Promise<Configs> | undefined;
onUserReset(() => (configs = undefined));

async function initConfigs(): Promise<Configs> {
  const {apiConfigs} = await getObjectItem<Stored>(KEY, {});
  const stored = listOf<ApiConfigEntry>(apiConfigs).filter(isConfig);
  return stored.length > 0 ? stored : initial;
}

const getApiConfigs = () => (configs ??= initConfigs());

const parseApiConfig = (list: Configs) => list.find(({selected}) => selected) ?? list[0];

const PROBE = 'toolkit-storage-probe';

/** Whether the phone can keep values. Without room, or where the browser forbids it, the app goes on without. */
export async function hasAppStorage(): Promise<boolean> {
  try {
    await appStorage.setItem(PROBE, 'test');
    await appStorage.removeItem(PROBE);
    return true;
  } catch {
    return false;
  }
}

async function keep(list: Configs): Promise<Configs> {
  configs = Promise.resolve(list);
  if (!(await hasAppStorage())) return list;
  // The record may have other fields, which must stay.
  await changeObjectItem<Stored>(KEY, {}, stored => ({...stored, apiConfigs: list}));
  return list;
}

const select = (list: Configs, entry?: ApiConfigEntry) =>
  keep(
    list.map(one =>
      entry && one.host === entry.host ? {...entry, selected: true} : {...one, selected: false},
    ),
  );

/** The addresses of the toolkit's back end on this phone. Testers can add others. */
export const globalApiConfig = {
  getApiConfigs,
  parseApiConfig,
  getApiConfig: async () => parseApiConfig(await getApiConfigs()),
  /** Replaces the entry with the same host, and uses it from now on. */
  setApiConfig: async (entry: ApiConfigEntry) => select(await getApiConfigs(), entry),
  async addApiConfig(entry: ApiConfigEntry) {
    const whole = {...defaultConfig, ...entry};
    return select([...(await getApiConfigs()), whole], whole);
  },
  /** After that the first of the other entries is used. */
  async deleteApiConfig({host, name}: ApiConfigEntry) {
    const list = await getApiConfigs();
    return select(list.filter(one => one.host !== host || one.name !== name));
  },
};

/** `undefined` as long as the toolkit uses the address that the app was built for. */
export async function placeOfToolkit() {
  const {host, apiPrefix = '', timeout} = (await globalApiConfig.getApiConfig()) ?? {};
  const usual = isTest ? testConfig : onLineConfig;
  return host === undefined || host === usual.host ? undefined : {root: host + apiPrefix, timeout};
}
