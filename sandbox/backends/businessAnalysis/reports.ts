import type {bizAnalysisApi} from '../../../apps/ostrel_biz_app/api/operations';
import type {AnswerTo, Backend} from '../../backend';
import {aboutScope} from '../../kinds/analysis';
import {day, page, since} from '../../kinds/values';
import {isActive} from '../../world/accounts';
import {accountsOf, type ScopeFields} from '../scope';

/** The accounts whose customers get a report. */
export const reportedAccounts = (scope: ScopeFields) => accountsOf(scope).filter(isActive);

/** Reports that salespeople send to their customers. */
export const reports: Backend['routes'] = {
  'POST /auth/component': aboutScope(
    {in_view_scope: [true]},
    (): AnswerTo<typeof bizAnalysisApi.getComponentAuth> => ({items: ['in_group_in_push']}),
  ),
  'POST /customer/in_group_in_push': aboutScope(
    {
      this_period_start_date: day,
      this_period_end_date: since('this_period_start_date', day),
      last_period_start_date: day,
      last_period_end_date: since('last_period_start_date', day),
      order_by: ['perf_cost'],
      order: ['asc', 'desc'],
      page_size: page,
      page_number: page,
    },
    (scope): AnswerTo<typeof bizAnalysisApi.getInGroupInPushList> => ({
      total_count: reportedAccounts(scope).length,
    }),
  ),
};
