import {startMicroApp} from '@library/shared/microApp';
import {KaApp} from './app/KaApp';
import {lent} from './lent';
import {DEFAULT_PAGE, routes} from './routes';
import {store} from './store';

startMicroApp({
  appKey: 'ka',
  routes,
  defaultRouteName: DEFAULT_PAGE,
  // The commas at the end of two ids belong to them: analytics knows these pages so.
  pages: {
    DailyReportList: {id: 'PF0012', title: '日报'},
    DailyReportCreate: {id: 'PF0014', title: '创建日报'},
    DailyReportDetail: {id: 'PF0013', title: '日报详情'},
    DailyReportCase: {title: '日报示例'},
    DailyReportReceiver: {id: 'PF0016', title: '日报选择接收人'},
    DailyReportNoticeList: {title: '日报消息'},
    DailyReportListUnderlying: {id: 'PF0019', title: '日报-看直属下级'},
    CheckManage: {id: 'PF0021', title: '拜访'},
    CheckIn: {id: 'PF0023', title: '新建拜访'},
    CheckDetail: {title: '拜访详情'},
    VisitRecordDetail: {title: '拜访详情'},
    CheckInList: {title: '拜访统计'},
    NotCheckInList: {title: '未拜访人员'},
    VisitHistory: {title: '拜访历史'},
    CheckOut: {title: '拜访签退'},
    MapPOI: {title: '选择拜访地址'},
    ReportExport: {id: 'PF0024,', title: '导出至Tirrel'},
    BrandManagement: {id: 'PF0026'},
    IndustryAnalysis: {id: 'PF0028,'},
    DailyAnalysis: {id: 'PF0027', title: '日常分析'},
    DailyAnalysisTab: {title: '分析-底导'},
    SaleDailyAnalysis: {title: '日常分析'},
    SelfDailyAnalysis: {title: '日常分析-自助'},
    SelfDailyAnalysisTab: {title: '分析-底导'},
    CompanyDetails: {title: '客户分析'},
    SpecialProjectList: {title: '活动专区'},
    SpecialProjectDetail: {title: '活动详情'},
    ProjectDetail: {title: '项目详情'},
    ProjectFollowLog: {title: '项目跟进记录'},
    MessageSettings: {title: '我的-消息提醒设置'},
  },
  store,
  Root: KaApp,
  lent,
});
