import {startMicroApp} from '@library/shared/microApp';
import {Gate} from './Gate';
import {lent} from './lent';
import {routes} from './routes';
import {store} from './store';

startMicroApp({
  appKey: 'crm',
  routes,
  defaultRouteName: 'CustomerList',
  pages: {
    CustomerAdd: {id: 'PF0025', title: '客户报备'},
    CustomerList: {id: 'PF0057'},
    CustomerDetail: {id: 'PF0058', title: '客户明细页'},
  },
  store,
  Root: Gate,
  lent,
});
