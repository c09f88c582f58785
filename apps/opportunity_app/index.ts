import {startMicroApp} from '@library/shared/microApp';
import {watchRoutes} from './events';
import {AppFrame, OpportunityApp} from './root';
import {AllRoutes} from './routeNames';
import {routes} from './routes';

startMicroApp({
  appKey: 'opportunity_app',
  routes,
  defaultRouteName: AllRoutes.OpportunityList,
  Root: OpportunityApp,
  Frame: AppFrame,
  onStart: watchRoutes,
});
