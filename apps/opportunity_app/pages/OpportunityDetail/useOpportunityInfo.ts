import type {Id} from '@library/core/id';
import {BackendFailure} from '@library/shared/http';
import {useRequest} from '@library/shared/data';
import {useState} from 'react';
import {opportunityApis, useOpportunityChanges} from '../../api';
import type {BudgetRow} from '../../budget/model';
import {showFailure} from '../../look/showFailure';
import {loadOpportunity} from '../../opportunity/load';
import type {
  FollowUpTask,
  MarketingRecord,
  MerchantProject,
  OpportunityDetailRecord,
  ScheduleRow,
} from '../../opportunity/model';

export type OpportunityDetailInfo = {
  oppBaseInfo: OpportunityDetailRecord;
  budgetList: readonly BudgetRow[];
  marketInfo: MarketingRecord;
  merchantList: readonly MerchantProject[];
  scheduleList: readonly ScheduleRow[];
  taskList: readonly FollowUpTask[];
};

/** Replaces the parts that a section has loaded again. */
export type SetOpportunityInfo = (part: Partial<OpportunityDetailInfo>) => void;

async function loadOpportunityDetail(opportunityPk: Id, signal: AbortSignal): Promise<OpportunityDetailInfo> {
  const [{detail, budgetList, marketInfo, merchantList}, scheduleList, taskList] = await Promise.all([
    loadOpportunity(opportunityPk, signal),
    opportunityApis.getScheduleListByOpportunityId({opportunityPk}, {signal}),
    opportunityApis.getTaskListByOpportunityId({opportunityPk}, {signal}),
  ]);
  if (!detail) throw new BackendFailure('refused', '商机不存在');
  return {
    oppBaseInfo: detail,
    budgetList: budgetList.filter(({startTime, endTime}) => startTime > 0 && endTime > 0),
    marketInfo,
    merchantList,
    scheduleList,
    taskList,
  };
}

/** Loads an opportunity, and again when the user returns from changing it. After a failure the former data stay. */
export function useOpportunityInfo(opportunityId: Id, {isGone}: {isGone: boolean}) {
  const [info, setInfo] = useState<OpportunityDetailInfo>();
  const {isLoading, error, reload} = useRequest({
    async request(signal) {
      const loaded = await loadOpportunityDetail(opportunityId, signal);
      if (!signal.aborted) setInfo(loaded);
    },
    trigger: [opportunityId, useOpportunityChanges()],
    skip: isGone,
    // The page shows the failure of the first load itself.
    onError: failure => info && showFailure(failure),
  });
  const setOpportunityInfo: SetOpportunityInfo = part => setInfo(old => old && {...old, ...part});
  return {info, isLoading, error, reload, setOpportunityInfo};
}
