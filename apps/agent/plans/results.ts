import type {Id} from '@library/core/id';
import type {PlanRecord, PlanResult} from '../api/plans';

type Changed = {adId: Id; adName?: string; reason?: string};

export const isDone = ({code}: PlanResult): boolean => String(code) === '0';

/** Divides the plans into changed and failed ones. Ids are compared as texts. */
export function splitAdBatchResult(
  allAdList: readonly PlanRecord[],
  payload: readonly PlanResult[],
): {failedAds: readonly Changed[]; succeedAds: readonly Changed[]} {
  const failedAds: Changed[] = [];
  const succeedAds: Changed[] = [];
  for (const result of payload) {
    const plan = allAdList.find(({adId}) => String(adId) === String(result.data));
    if (!plan) continue;
    const {adId, adName} = plan;
    (isDone(result) ? succeedAds : failedAds).push({adId, adName, reason: result.msg});
  }
  return {failedAds, succeedAds};
}
