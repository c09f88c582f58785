import {startMicroApp} from '@library/shared/microApp';
import {watchRoutes} from './events';
import {AppFrame, OpportunityApp} from './root';
import {AllRoutes} from './routeNames';
import {routes} from './routes';

startMicroApp({
  appKey: 'opportunity_app',
  routes,
  defaultRouteName: AllRoutes.OpportunityList,
  pages: {
    OpportunityList: {title: '商机管理'},
    OpportunityCreate: {title: '新建商机'},
    OpportunityDetail: {title: '商机详情'},
  },
  Root: OpportunityApp,
  Frame: AppFrame,
  onStart: watchRoutes,
});
