import {UPDATE_COMMON_TOOL} from '@library/common/constants/homePage';
import {fetchCaller} from '@library/common/http';
import {KESTRY_COMMON_TOOLS_CONFIG} from '@library/common/http/paths';
import {appStorage, getObjectItem, rememberObject, userInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {isRecord} from '@library/core/isRecord';
import {latest} from '@library/core/latest';

const CACHE = 'SPECIAL_KESTRY_COMMON_TOOLS_CONFIG_V1';

export type CommonToolsRow = {
  /** A part of the department's name. */
  deptLike?: string;
  /** The tools' ids, in the order in which they are shown. */
  homeList?: readonly (number | string)[];
  canEdit?: boolean;
};

/** The company's settings for the tools: which ones each department sees, and whether it may change them. */
export class CommonToolsRemoteConfig {
  private commonToolsKestryConfig: readonly CommonToolsRow[] = [];
  private readonly loads = latest();

  get userConfig(): CommonToolsRow | undefined {
    const {departmentName} = userInstance.getInfo();
    return this.commonToolsKestryConfig.find(
      row => isRecord(row) && !!row.deptLike && !!departmentName?.includes(row.deptLike),
    );
  }
  get homeList() {
    const list = this.userConfig?.homeList;
    return Array.isArray(list) ? list : [];
  }
  get canEdit() {
    return this.userConfig?.canEdit;
  }

  /** Applies the stored settings first, then the current ones. */
  async load() {
    const isLatest = this.loads.start();
    const known = await getObjectItem<object>(CACHE, []);
    if (!isLatest()) return;
    this.updateCommonToolsKestryConfig(Array.isArray(known) ? known : [], {isCached: false});
    if (!userInstance.getToken()) return;
    try {
      const rows: unknown = await fetchCaller.get(KESTRY_COMMON_TOOLS_CONFIG, {isQuiet: true});
      if (isLatest() && Array.isArray(rows)) this.updateCommonToolsKestryConfig(rows);
    } catch (error) {
      console.warn('获取工具配置失败', (error as Error)?.message);
    }
  }

  /** Without a user no settings apply. */
  forget() {
    this.loads.cancel();
    this.updateCommonToolsKestryConfig([], {isCached: false, isTold: false});
  }

  private updateCommonToolsKestryConfig(
    rows: readonly CommonToolsRow[],
    {isCached = true, isTold = true} = {},
  ) {
    this.commonToolsKestryConfig = rows;
    if (isCached && rows.length > 0) rememberObject(CACHE, rows);
    else if (isCached) appStorage.removeItem(CACHE).catch(() => {});
    if (isTold) appEventBus.emit(UPDATE_COMMON_TOOL);
  }
}
