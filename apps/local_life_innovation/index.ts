import {startMicroApp} from '@library/shared/microApp';
import {InnovationApp} from './InnovationApp';
import {lent} from './lent';
import {routes} from './routes';

startMicroApp({
  appKey: 'local_life_innovation',
  routes,
  defaultRouteName: 'AssitGroupPurchase',
  Root: InnovationApp,
  lent,
});
