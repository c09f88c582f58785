import {startMicroApp} from '@library/shared/microApp';
import {routes} from './routes';
import {store} from './store';
import {UserInfoLoader} from './UserInfoLoader';

startMicroApp({
  appKey: 'agent',
  routes,
  defaultRouteName: 'CustomerList',
  pages: {
    CustomerDetail: {title: '客户明细页'},
  },
  store,
  Root: UserInfoLoader,
});
