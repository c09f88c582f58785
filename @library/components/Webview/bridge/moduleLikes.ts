import {fetchCaller} from '@library/common/http';
import {GET_APP_MODULE_EVALUATION, UPDATE_APP_MODULE_LIKE_STATUS} from '@library/common/http/paths';

/** The values that web pages send. */
export const LikeStatusEnum = {none: 0, like: 1} as const;

/** The ratings of a module by the user and by others; null if they can't be loaded. */
export async function getModuleEvaluation(moduleKey: string): Promise<unknown> {
  try {
    return await fetchCaller.get(GET_APP_MODULE_EVALUATION, {params: {moduleKey}});
  } catch (error) {
    console.log('getModuleEvaluation error', error);
    return null;
  }
}

export async function updateModuleLikeStatus(rating: {moduleKey: string; likeStatus: number}) {
  try {
    return await fetchCaller.post<unknown>(UPDATE_APP_MODULE_LIKE_STATUS, rating);
  } catch (error) {
    console.log('updateModuleLikeStatus error');
    throw new Error(`like module failed: ${(error as {message?: string}).message}`, {cause: error});
  }
}
