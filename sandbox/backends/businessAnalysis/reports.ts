import type {Backend} from '../../backend';
import {isActive} from '../../world/accounts';
import {accountsOf, readingScope, type ScopeFields} from '../scope';

/** Whose customers have something to read in a report. */
export const reportedAccounts = (scope: ScopeFields) => accountsOf(scope).filter(isActive);

/** Reports that salespeople send to their customers. */
export const reports: Backend['routes'] = {
  'POST /auth/component': readingScope(() => ({items: ['in_group_in_push']})),
  'POST /customer/in_group_in_push': readingScope(scope => ({total_count: reportedAccounts(scope).length})),
};
