import type {Id} from '@library/core/id';
import {useOneAtATime} from '@library/shared/data';
import {call, failureText, listOf, surely, tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {Toast} from 'vantel';
import {planApis, type PlanRecord, type PlanResult} from '../api/plans';
import {splitAdBatchResult} from './results';
import {OPT_STATUS_DISABLE, OPT_STATUS_ENABLE} from './vocabulary';

export type PlanSwitch = {
  plan: PlanRecord | undefined;
  /** Called at the press, with the name of the event. */
  onPress: (event: string) => void;
  onSwitched: (fields: Pick<PlanRecord, 'optStatus'>) => void;
  /** Loads the plan as it is now. */
  load: () => Promise<PlanRecord | undefined>;
};

const statusOf = (isOn: boolean) => (isOn ? OPT_STATUS_ENABLE : OPT_STATUS_DISABLE);

/** Starts and pauses a plan. The switch moves at once, and back if the plan couldn't be changed. */
export function usePlanSwitch({plan, onPress, onSwitched, load}: PlanSwitch) {
  const [asked, setAsked] = useState<boolean>();
  const send = surely(
    async (adId: Id, isOn: boolean) =>
      listOf<PlanResult>(
        await call(planApis.adBatchUpdateStatus, {adId: [adId], optStatus: isOn ? 'enable' : 'disable'}),
      ),
    async (_adId, isOn) => (await load())?.optStatus === statusOf(isOn),
  );
  const [change, isChanging] = useOneAtATime(async (isOn: boolean) => {
    if (!plan) return;
    const verb = isOn ? '开启' : '暂停';
    setAsked(isOn);
    onPress(`计划${verb}按钮`);
    try {
      // The back end may list only the plans that it couldn't change.
      const [failed] = splitAdBatchResult([plan], (await send(plan.adId, isOn)) ?? []).failedAds;
      if (failed) Toast.error(`${verb}投放失败：${failed.reason ?? ''}`);
      else {
        onSwitched({optStatus: statusOf(isOn)});
        Toast.success({content: `成功${verb}`, duration: 1});
      }
    } catch (error) {
      tellFailure(error, undefined, `计划${verb}${failureText(error)}失败`);
    }
    setAsked(undefined);
  });
  return {isOn: asked ?? plan?.optStatus === OPT_STATUS_ENABLE, isChanging, change};
}
