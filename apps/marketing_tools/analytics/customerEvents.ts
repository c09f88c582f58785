/*
 * Turns saved follow-ups, presses on an opportunity's page and changes of tab into analytics
 * events through the shared collector. Each record is made from the arguments of the call, and
 * only ids and labels go into it.
 */
import type {Id} from '@library/core/id';
import {toolkitCollector} from './collector';

/** The name of an opportunity's page in analytics. */
export const OPPORTUNITY_DETAIL = '商机详情页';

export const customerEvents = toolkitCollector.reporters({
  collectSaveFollowRecord: (clueId: Id) => ({
    source_page: '添加跟进页',
    func_type: '保存跟进记录',
    ext_info: {clueId},
  }),
  collectInOpportunityDetail: (func_type: string, opportunityId: Id) => ({
    source_page: OPPORTUNITY_DETAIL,
    func_type,
    ext_info: {opportunityId},
  }),
  collectTabChange: (source_page: string, from: string, to: string) => ({
    source_page,
    func_type: '切换标签',
    ext_info: {from, to},
  }),
});
