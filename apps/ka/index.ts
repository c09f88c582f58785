import {startMicroApp} from '@library/shared/microApp';
import {KaApp} from './app/KaApp';
import {lent} from './lent';
import {DEFAULT_PAGE, routes} from './routes';
import {store} from './store';

startMicroApp({
  appKey: 'ka',
  routes,
  defaultRouteName: DEFAULT_PAGE,
  pages: {
    DailyReportList: {id: 'PF0012'},
    DailyReportDetail: {id: 'PF0013'},
    DailyReportCreate: {id: 'PF0014'},
    DailyReportReceiver: {id: 'PF0016'},
    DailyReportListUnderlying: {id: 'PF0019'},
    CheckManage: {id: 'PF0021'},
    CheckIn: {id: 'PF0023'},
    ReportExport: {id: 'PF0024,'},
    BrandManagement: {id: 'PF0026'},
    DailyAnalysis: {id: 'PF0027'},
    IndustryAnalysis: {id: 'PF0028,'},
  },
  store,
  Root: KaApp,
  lent,
});
