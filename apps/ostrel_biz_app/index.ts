import {startMicroApp} from '@library/shared/microApp';
import {lent} from './lent';
import {installPatches} from './patches/run';
import {routes} from './routes';
import {store} from './store';

startMicroApp({
  appKey: 'ostrel_biz_app',
  routes,
  defaultRouteName: 'OstrelSearch',
  pages: {
    OstrelSearch: {id: 'PF0055', title: '通用搜索页'},
    LeaderDataListPage: {id: 'PF0061', title: '数据看板详情页-Leader'},
    DataSearchPage: {id: 'PF0062', title: '消耗查询页'},
    VormAuthApply: {id: 'PF0065', title: '权限申请页'},
    VormAuthApplyResult: {id: 'PF0066', title: '权限申请结果页'},
    CustomerDetail: {id: 'PF0063', title: '客户明细页'},
    MyCustomer: {id: 'PF0067'},
    CustomComponentPage: {id: 'PF0068', title: '自定义首页卡片'},
  },
  store,
  lent,
  onStart: () => void installPatches(),
});
