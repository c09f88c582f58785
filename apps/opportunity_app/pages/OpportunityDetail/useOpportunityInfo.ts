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

/** All that the page shows. */
export type OpportunityDetailInfo = {
  oppBaseInfo: OpportunityDetailRecord;
  budgetList: readonly BudgetRow[];
  marketInfo: MarketingRecord;
  merchantList: readonly MerchantProject[];
  scheduleList: readonly ScheduleRow[];
  taskList: readonly FollowUpTask[];
};

/** A section replaces what it has read again. */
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

/** Loads an opportunity, and once more when the user comes back from changing it. A failure leaves what is there. */
export function useOpportunityInfo(opportunityId: Id, {isGone}: {isGone: boolean}) {
  const [info, setInfo] = useState<OpportunityDetailInfo>();
  const {loading, error, reload} = useRequest({
    async request(signal) {
      const loaded = await loadOpportunityDetail(opportunityId, signal);
      if (!signal.aborted) setInfo(loaded);
    },
    defaultData: undefined,
    trigger: [opportunityId, useOpportunityChanges()],
    skip: isGone,
    // At first the page itself says it.
    onError: failure => info && showFailure(failure),
  });
  const setOpportunityInfo: SetOpportunityInfo = part => setInfo(old => old && {...old, ...part});
  return {info, loading, error, reload, setOpportunityInfo};
}
