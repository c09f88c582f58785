/*
 * Joins the route tables of the channel's cards into one backend. The card tables are merged into
 * figures first, and each answer in it is then wrapped by needing with cardCategory. The card
 * groups, department and company routes join beside them without that wrapper, so a new card table
 * belongs in figures, and a route whose requests carry no category belongs in the last join. The
 * exported figures hold the answers as they were before the wrapping.
 */
import type {CardGroup} from '../../../apps/prm_app/api';
import {type Answer, type Backend, businessEnvelope, joinTables, needing} from '../../backend';
import {cardGroups} from '../../world/channel';
import {adCostRoutes} from './adCosts';
import {brandRoutes} from './brand';
import {consumptionRoutes} from './consumption';
import {drainageRoutes} from './drainage';
import {eshopRoutes} from './eshop';
import {frameRoutes} from './frames';
import {gmvRoutes} from './gmv';
import {industryRoutes} from './industries';
import {institutionRoutes} from './institutions';
import {goodsRoutes} from './goods';
import {mcnOrderRoutes} from './mcnOrders';
import {orderRoutes} from './orders';
import {rankingRoutes} from './rankings';
import {riskRoutes} from './risk';
import {departmentRoutes} from './scope';
import {scoreRoutes} from './scores';
import {searchRoutes} from './search';
import {serviceRoutes} from './services';
import {companyRoutes, smallBusinessRoutes} from './smallBusiness';
import {todayRoutes} from './today';
import {taskRoutes} from './tasks';

/**
 * Turns the shared table of card groups into a list in the table's own order, with each code in an
 * object of its own. The answer ignores the call, so everybody gets the same groups.
 */
const groups: Readonly<Record<string, Answer>> = {
  'GET /appMetrics/card-group': () =>
    Object.entries(cardGroups).map(([groupName, codes]): CardGroup => ({
      groupName,
      cardLabels: codes.map(code => ({code})),
    })),
};

/** The figures of all cards, by what a request asks for. */
export const figures = joinTables<Answer>(
  consumptionRoutes,
  industryRoutes,
  rankingRoutes,
  riskRoutes,
  todayRoutes,
  scoreRoutes,
  smallBusinessRoutes,
  serviceRoutes,
  gmvRoutes,
  eshopRoutes,
  drainageRoutes,
  goodsRoutes,
  brandRoutes,
  frameRoutes,
  orderRoutes,
  mcnOrderRoutes,
  searchRoutes,
  institutionRoutes,
  taskRoutes,
  adCostRoutes,
);

/** Each request for figures names their category. */
const figuresByCategory = Object.fromEntries(
  Object.entries(figures).map(([path, answer]) => [path, needing(['cardCategory'], answer)]),
);

/** The costs and turnover of the channel's customers, by department, salesperson and agent. */
export const channel: Backend = {
  name: 'channel',
  roots: ['/prod/channel/apps/prm/backend', '/test/channel/apps/prm/backend'],
  settings: {
    channelHost: ['/prod/channel', '/test/channel'],
    channelPagesHost: '{pages}',
    boardHost: '{pages}',
  },
  needs: 'session',
  logsBodies: true,
  ...businessEnvelope(0),
  routes: joinTables<Answer>(groups, departmentRoutes, companyRoutes, figuresByCategory),
};
