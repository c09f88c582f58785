import appEventBus, {GOTO_SCHEMA} from '@library/core/eventBus';
import {isRecord} from '@library/core/isRecord';
import {Linking} from 'react-native';
import {APP_LINK_SCHEMES} from '../constants/identity';
import {fetchCaller} from '../http';
import {AUDITOR_COMMON_TOOLS_PATH, GET_COMMON_TOOL_LIST} from '../http/paths';
import {errorReport} from '../monitoring';
import {pageInstance} from '../session/page';
import type {CommonToolsConfig} from '../session/types';
import {userInstance} from '../session/user';

/** Loads the user's tools. Without an answer those held before stay. */
export async function getCommonToolsConfigV2(): Promise<CommonToolsConfig> {
  const session = userInstance.getToken();
  try {
    const path = userInstance.isAuditorRole ? AUDITOR_COMMON_TOOLS_PATH : GET_COMMON_TOOL_LIST;
    const answer: unknown = await fetchCaller.get(path);
    // An answer without data is the envelope itself.
    const isConfig = isRecord(answer) && ('allCommonTool' in answer || 'customCommonTool' in answer);
    if (isConfig && session === userInstance.getToken()) {
      pageInstance.setCommonToolConfigsV2(answer as Partial<CommonToolsConfig>);
    }
  } catch (error) {
    console.warn('获取常用工具失败', (error as Error)?.message);
  }
  return pageInstance.getCommonToolConfigsV2();
}

/** Opens what a tool or an entry of the home page leads to. */
export async function navigateSchema(url: string | undefined) {
  if (!url) return;
  try {
    if (APP_LINK_SCHEMES.some(scheme => url.startsWith(scheme))) appEventBus.emit(GOTO_SCHEMA, url);
    else if (await Linking.canOpenURL(url)) await Linking.openURL(url).catch(() => {});
  } catch (error) {
    console.log('首页点击跳转失败', url);
    errorReport(error, {position: 'HomePage', schema: url});
  }
}
