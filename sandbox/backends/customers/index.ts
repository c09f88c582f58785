import {type Backend, businessEnvelope, joinTables} from '../../backend';
import {accounts} from './accounts';
import {detail} from './detail';
import {dictionaries} from './dictionaries';
import {list} from './list';
import {relationGroups} from './relationGroups';
import {reports} from './reports';

/** The customers of the sales CRM: their lists and details, and reports of new ones. */
export const customers: Backend = {
  name: 'customers',
  roots: ['/prod/customer/apps/customer/backend', '/test/customer/apps/customer/backend'],
  settings: {
    customerHost: ['/prod/customer', '/test/customer'],
    complianceDocument: '{pages}/guide/compliance',
    refusalGuide: '{pages}/guide/refusal',
    attachmentGuide: '{pages}/guide/attachments',
    companyDashboard: '{pages}/apps/bi/new-dashboard/view',
  },
  needs: 'session',
  logsBodies: true,
  ...businessEnvelope(0),
  routes: joinTables(list, dictionaries, detail, accounts, reports, relationGroups),
};
