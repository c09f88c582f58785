import {isRecord} from '@library/core/isRecord';
import {rememberUser} from '@library/core/userReset';
import {fetchCaller} from '../http';
import {AUDITOR_COMMON_TOOLS_PATH, GET_COMMON_TOOL_LIST} from '../http/paths';
import {openLink} from '../links/openLink';
import {errorReport} from '../monitoring';
import {pageInstance} from '../session/page';
import type {CommonToolsConfig} from '../session/types';
import {userInstance} from '../session/user';

/** Loads the user's tools. If that fails, the present ones stay. */
export async function getCommonToolsConfigV2(): Promise<CommonToolsConfig> {
  const isSameUser = rememberUser();
  try {
    const path = userInstance.isAuditorRole ? AUDITOR_COMMON_TOOLS_PATH : GET_COMMON_TOOL_LIST;
    const answer: unknown = await fetchCaller.get(path);
    // The portal's client gives the whole body if there are no data.
    const isConfig = isRecord(answer) && ('allCommonTool' in answer || 'customCommonTool' in answer);
    if (isConfig && isSameUser()) {
      pageInstance.setCommonToolConfigsV2(answer as Partial<CommonToolsConfig>);
    }
  } catch (error) {
    console.warn('获取常用工具失败', (error as Error)?.message);
  }
  return pageInstance.getCommonToolConfigsV2();
}

/** Opens the link of a tool or of another entry on the home page. */
export async function navigateSchema(url: string | undefined) {
  if (!url) return;
  try {
    await openLink(url);
  } catch (error) {
    console.log('首页点击跳转失败', url);
    errorReport(error, {position: 'HomePage', schema: url});
  }
}
