import type {Backend} from '../../backend';
import {accountsIn, isActive} from '../../world/accounts';
import {CHINA_SALES} from '../../world/departments';
import {readingScope} from '../scope';

/** Reports that salespeople send to their customers. */
export const reports: Backend['routes'] = {
  'POST /auth/component': readingScope(() => ({items: ['in_group_in_push']})),
  'POST /customer/in_group_in_push': readingScope(() => ({
    total_count: accountsIn({department: CHINA_SALES}).filter(isActive).length,
  })),
};
