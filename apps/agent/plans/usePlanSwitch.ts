import type {Id} from '@library/core/id';
import {useOneAtATime} from '@library/shared/data';
import {call, failureText, listOf, useSurely} from '@library/shared/http';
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
  /** Renews the page's plan after each change, also after one whose answer was lost. */
  refresh: () => Promise<void>;
};

const statusOf = (isOn: boolean) => (isOn ? OPT_STATUS_ENABLE : OPT_STATUS_DISABLE);

/** Starts and pauses a plan. The switch moves at once; the next change waits until the plan is known again. */
export function usePlanSwitch({plan, onPress, onSwitched, load, refresh}: PlanSwitch) {
  const [asked, setAsked] = useState<boolean>();
  const send = useSurely(
    async (adId: Id, isOn: boolean) =>
      listOf<PlanResult>(
        await call(planApis.adBatchUpdateStatus, {adId: [adId], optStatus: isOn ? 'enable' : 'disable'}),
      ),
    async (_adId, isOn) => (await load())?.optStatus === statusOf(isOn),
    {replaces: true},
  );
  const [change, isChanging] = useOneAtATime(async (isOn: boolean) => {
    if (!plan) return;
    const verb = isOn ? '开启' : '暂停';
    setAsked(isOn);
    onPress(`计划${verb}按钮`);
    try {
      // `undefined` if the answer was lost but the plan has changed.
      const results = await send(plan.adId, isOn);
      const {succeedAds, failedAds} = splitAdBatchResult([plan], results ?? []);
      if (!results || succeedAds.length > 0) {
        onSwitched({optStatus: statusOf(isOn)});
        Toast.success({content: `成功${verb}`, duration: 1});
      } else Toast.error(`${verb}投放失败：${failedAds[0] ? (failedAds[0].reason ?? '') : '未收到修改结果'}`);
    } catch (error) {
      Toast.error(`计划${verb}${failureText(error)}失败`);
    }
    setAsked(undefined);
    await refresh();
  });
  return {isOn: asked ?? plan?.optStatus === OPT_STATUS_ENABLE, isChanging, change};
}
