import {startMicroApp} from '@library/shared/microApp';
import {CheckIn} from './CheckIn';
import {lent} from './lent';
import {routes} from './routes';

startMicroApp({
  appKey: 'local_life_innovation',
  routes,
  defaultRouteName: 'AssitGroupPurchase',
  Root: CheckIn,
  lent,
});
