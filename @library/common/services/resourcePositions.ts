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

/** What the resource-position service shows at one place of the app. */
export type ObrelAsset = {
  id?: number | string;
  name?: string;
  image?: string;
  /** Where a tap leads. */
  url?: string;
  schema?: string;
  min_ver?: string;
  max_ver?: string;
  /** JSON lists of those who may see it. */
  appKey?: string;
  role_ids?: string;
  dept_ids?: string;
  show_time?: number;
  keep_time?: number;
  /** 1: always, 2: once a day. */
  show_type?: number;
  /** JSON: hue, saturation and brightness of the picture's main colour. */
  hsb?: string;
};

type AssetMap = Readonly<Record<string, readonly ObrelAsset[] | undefined | null>>;
type Ids = string | readonly string[];

const getObrelStorageKey = (employeeId: number) => `OSTREL_APP_OBREL_ASSET_STORAGE_${employeeId}`;
const getEventName = (id: string) => `OBREL_ASSET_UPDATE_EVENT_${id}`;
const listOf = (ids: Ids) => (typeof ids === 'string' ? [ids] : ids);

/** What there is when the service can't be asked: it has taken nothing away. */
export const noAssetAnswer: AssetMap = {};

/** The assets of the app's resource positions: held for the run, stored for the next start. */
class AssetClient {
  private employeeId = 0;
  private assetMap: Record<string, readonly ObrelAsset[]> = {};
  private fetchTime = 0;

  /** Shows a returning user's last assets before his sign-in is through. */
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
    // What the service has sent meanwhile is newer.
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
        headers: {
          Auth: await signBody(accessKey, secretKey, JSON.stringify(body)),
          'Content-Type': 'application/json',
          ...headers,
        },
      });
      const assets = isRecord(answer) ? (answer as AssetMap) : {};
      // Another user's by now.
      if (employeeId !== this.employeeId) return noAssetAnswer;
      this.updateAsset(ids, assets);
      this.fetchTime = Date.now();
      return assets;
    } catch (error) {
      console.log('请求资源位失败', ids, (error as Error)?.message);
      return noAssetAnswer;
    }
  }

  /** Takes new assets over; a position that is named and has none loses those it had. */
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

  /** Leaves nothing of the user to the next. */
  clear() {
    for (const id of Object.keys(this.assetMap)) this.emitAsset(id, null);
    this.employeeId = 0;
    this.fetchTime = 0;
  }

  /** The app is in front again: what is old is asked for anew. */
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
