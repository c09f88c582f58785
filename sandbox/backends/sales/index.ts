import {type Backend, businessEnvelope, joinTables} from '../../backend';
import {costs} from './costs';
import {customerCosts} from './customerCosts';
import {customerTypes} from './customerTypes';
import {dailyReports} from './dailyReports';
import {dailyReportTalk} from './dailyReportTalk';
import {departments} from './departments';
import {newCustomers} from './newCustomers';
import {ranking} from './ranking';
import {personal} from './personal';
import {reportCards} from './reportCards';
import {roi} from './roi';
import {staff} from './staff';
import {visits} from './visits';

/** The operations by path, which all gateways take as their parameter. A new subject is a file and a line here. */
const operations = joinTables(
  staff,
  departments,
  costs,
  ranking,
  customerTypes,
  customerCosts,
  newCustomers,
  personal,
  visits,
  roi,
  dailyReports,
  dailyReportTalk,
  reportCards,
);

const through = (gateway: string) =>
  Object.fromEntries(
    Object.entries(operations).map(([path, answer]) => [`POST ${gateway}?path=${path}`, answer]),
  );

/** The sales system: gateways with one table of operations behind them. */
export const sales: Backend = {
  name: 'sales',
  roots: ['/prod/sales', '/test/sales', '/prod/crm', '/test/crm'],
  settings: {
    salesHost: '/prod/sales',
    salesTestHost: '/test/sales',
    businessTestHost: '/test/sales',
    crmGateway: '/prod/crm/tamsk_crm/api',
    crmTestGateway: '/test/crm/tamsk_crm/api',
  },
  needs: 'session',
  logsBodies: true,
  ...businessEnvelope(200),
  routes: {...through('/apps/tamsk/request.ajax'), ...through('/tamsk_crm/api')},
};
