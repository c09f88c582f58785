import {isRecord} from '@library/core/isRecord';
import {onUserReset} from '@library/core/userReset';
import {DeviceUtils} from '@platform/device';
import {DeviceEventEmitter} from 'react-native';
import {fetchCaller} from '../http';
import {ZORN_USER_INFO_KEY_IN_STORAGE} from '../session/rules';
import {getObjectItem, rememberObject} from '../session/storage';
import type {UserInfo} from '../session/types';
import {userInstance} from '../session/user';
import {ASSET_ID_LIST, OBREL_ENV_CONFIG, OBREL_FETCH_UPDATE_INTERVAL, signBody} from './obrelConfig';

/** Something that the resource-position service shows at one place of the app. */
export type ObrelAsset = {
  id?: number | string;
  name?: string;
  image?: string;
  /** The address that a tap opens. */
  url?: string;
  schema?: string;
  min_ver?: string;
  max_ver?: string;
  /** Lists in JSON of the apps, roles and so on that see the asset. */
  appKey?: string;
  role_ids?: string;
  dept_ids?: string;
  show_time?: number;
  keep_time?: number;
  /** 1 for always, 2 for once a day. */
  show_type?: number;
  /** The hue, saturation and brightness of the picture's main colour, in JSON. */
  hsb?: string;
};

type AssetMap = Readonly<Record<string, readonly ObrelAsset[] | undefined | null>>;
type Ids = string | readonly string[];

const getObrelStorageKey = (employeeId: number) => `OSTREL_APP_OBREL_ASSET_STORAGE_${employeeId}`;
const getEventName = (id: string) => `OBREL_ASSET_UPDATE_EVENT_${id}`;
const listOf = (ids: Ids) => (typeof ids === 'string' ? [ids] : ids);

/** The result when the service can't be reached: the present assets stay. */
export const noAssetAnswer: AssetMap = {};

/** The assets for the app's resource positions. They are stored for the next start. */
class AssetClient {
  private employeeId = 0;
  private assetMap: Record<string, readonly ObrelAsset[]> = {};
  private fetchTime = 0;

  /** Shows the assets of the last run before the sign-in has finished. */
  async restore() {
    const held = userInstance.getInfo();
    const {employeeId} = held.employeeId
      ? held
      : await getObjectItem<Partial<UserInfo>>(ZORN_USER_INFO_KEY_IN_STORAGE, {});
    if (employeeId && !this.employeeId) await this.takeUp(employeeId);
  }

  private async takeUp(employeeId: number) {
    this.employeeId = employeeId;
    this.assetMap = {};
    const stored = await getObjectItem<AssetMap>(getObrelStorageKey(employeeId), {});
    // Assets that the service has sent meanwhile are newer.
    const older = Object.entries(stored).filter(([id]) => !(id in this.assetMap));
    if (this.employeeId === employeeId) this.updateAsset(undefined, Object.fromEntries(older), false);
  }

  getAsset = (id: string): readonly ObrelAsset[] | undefined => this.assetMap[id];

  async init(employeeId: number) {
    if (employeeId !== this.employeeId) await this.takeUp(employeeId);
    await this.fetchAsset(ASSET_ID_LIST);
  }

  async fetchAsset(ids: Ids): Promise<AssetMap> {
    const {employeeId} = this;
    const {url, accessKey, secretKey, headers} = OBREL_ENV_CONFIG;
    try {
      const body = {
        did: await DeviceUtils.getDeviceId(),
        uid: String(employeeId),
        id_list: listOf(ids).join(),
      };
      const answer: unknown = await fetchCaller.post(url, body, {
        isUnasked: true,
        headers: {
          Auth: await signBody(accessKey, secretKey, JSON.stringify(body)),
          'Content-Type': 'application/json',
          ...headers,
        },
      });
      const assets = isRecord(answer) ? (answer as AssetMap) : {};
      // Another user has signed in meanwhile.
      if (employeeId !== this.employeeId) return noAssetAnswer;
      this.updateAsset(ids, assets);
      this.fetchTime = Date.now();
      return assets;
    } catch (error) {
      console.log('请求资源位失败', ids, (error as Error)?.message);
      return noAssetAnswer;
    }
  }

  /** Takes over new assets. A position in `ids` without new ones loses its old ones. */
  updateAsset(ids: Ids | undefined, assets: AssetMap | null | undefined, save = true) {
    if (!assets) return;
    for (const id of ids === undefined ? Object.keys(assets) : listOf(ids)) this.emitAsset(id, assets[id]);
    if (save && this.employeeId) rememberObject(getObrelStorageKey(this.employeeId), this.assetMap);
  }

  emitAsset(id: string, value: readonly ObrelAsset[] | null | undefined) {
    const {[id]: _old, ...others} = this.assetMap;
    this.assetMap = Array.isArray(value) ? {...others, [id]: value} : others;
    DeviceEventEmitter.emit(getEventName(id), this.assetMap[id]);
  }

  /** Removes all assets at sign-out. */
  clear() {
    for (const id of Object.keys(this.assetMap)) this.emitAsset(id, null);
    this.employeeId = 0;
    this.fetchTime = 0;
  }

  /** Loads old assets again when the app comes to the front. */
  handleAppActive(ids: Ids = ASSET_ID_LIST) {
    if (this.employeeId && Date.now() - this.fetchTime > OBREL_FETCH_UPDATE_INTERVAL)
      void this.fetchAsset(ids);
  }

  subscribe(id: string, callback: (assets?: readonly ObrelAsset[]) => void, once = false) {
    const subscription = DeviceEventEmitter.addListener(getEventName(id), assets => {
      if (once) subscription.remove();
      callback(assets);
    });
    return subscription;
  }
}

export const ObrelAssetClient = new AssetClient();

onUserReset(() => ObrelAssetClient.clear());
