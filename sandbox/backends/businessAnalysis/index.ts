import {type Backend, businessEnvelope, joinTables} from '../../backend';
import {companies} from './companies';
import {consumption} from './consumption';
import {costs} from './costs';
import {diagnosis} from './diagnosis';
import {festival} from './festival';
import {performance} from './performance';
import {products} from './products';
import {reports} from './reports';
import {scopes} from './scopes';
import {warnings} from './warnings';

/** The figures of the business, for a department or a salesperson. */
export const businessAnalysis: Backend = {
  name: 'businessAnalysis',
  roots: ['/prod/sales/apps/business_analysis/backend', '/test/sales/apps/business_analysis/backend'],
  needs: 'session',
  logsBodies: true,
  ...businessEnvelope(200),
  routes: joinTables(
    scopes,
    costs,
    companies,
    consumption,
    festival,
    diagnosis,
    performance,
    products,
    reports,
    warnings,
  ),
};
