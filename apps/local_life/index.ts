import {startMicroApp} from '@library/shared/microApp';
import {LocalLifeApp} from './LocalLifeApp';
import {routes} from './routes';

startMicroApp({
  appKey: 'local_life',
  routes,
  defaultRouteName: 'TaskDetail',
  pages: {
    CustomerDetail: {title: '客户明细页'},
    OpportunityCreate: {title: '新建商机'},
  },
  Root: LocalLifeApp,
});
