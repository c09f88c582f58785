import {type Backend, strict} from '../../backend';
import {isActive} from '../../world/accounts';
import {accountsOf, readingScope, type ScopeFields} from '../scope';

/** The accounts whose customers get a report. */
export const reportedAccounts = (scope: ScopeFields) => accountsOf(scope).filter(isActive);

/** Reports that salespeople send to their customers. */
export const reports: Backend['routes'] = {
  'POST /auth/component': strict(
    {dept_id: 'any', sales_id: 'any', in_view_scope: [true]},
    readingScope(() => ({items: ['in_group_in_push']})),
  ),
  'POST /customer/in_group_in_push': strict(
    {
      dept_id: 'any',
      sales_id: 'any',
      this_period_start_date: 'any',
      this_period_end_date: 'any',
      last_period_start_date: 'any',
      last_period_end_date: 'any',
      order_by: 'any',
      order: ['asc', 'desc'],
      page_size: 'any',
      page_number: 'any',
    },
    readingScope(scope => ({total_count: reportedAccounts(scope).length})),
  ),
};
