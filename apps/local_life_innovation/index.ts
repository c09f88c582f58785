import {startMicroApp} from '@library/shared/microApp';
import {CheckIn} from './CheckIn';
import {routes} from './routes';

startMicroApp({
  appKey: 'local_life_innovation',
  routes,
  defaultRouteName: 'AssitGroupPurchase',
  Root: CheckIn,
});
