import {type Backend, businessEnvelope, joinTables} from '../../backend';
import {customers} from './customers';
import {dailyReports} from './dailyReports';
import {general} from './general';
import {opportunities} from './opportunities';
import {opportunityParts} from './opportunityParts';
import {projectCustomers} from './projectCustomers';
import {projectIndexes} from './projectIndexes';
import {projectLists} from './projects';
import {projectTasks, taskOrders} from './projectTasks';
import {strategyRoutes} from './strategies';

/** Opportunities, projects, daily reports, strategies: a subject a file, and a name in this list. */
export const planning: Backend = {
  name: 'planning',
  roots: ['/prod/sales/apps/planning/backend', '/test/sales/apps/planning/backend'],
  needs: 'session',
  logsBodies: true,
  ...businessEnvelope(0, 'message'),
  routes: joinTables(
    general,
    customers,
    opportunities,
    opportunityParts,
    projectLists,
    projectCustomers,
    projectIndexes,
    projectTasks,
    strategyRoutes,
    dailyReports,
  ),
  orders: taskOrders,
};
