/*
 * Gives the `ka` pages their parameter types, their lazily loaded components and their titles.
 * `KaRoutes` types what a page is opened with, `routes` maps names to components, and `titles`
 * maps names to a text or to a function of the parameters. `isTab`, `leavesApp` and `titleOf` take
 * any string, and a name they don't know gives `false` or an empty title instead of an error. A
 * new page needs its parameters, its loader and its title, and an entry in `tabs` or
 * `openedByTools` if it has no header or its way back leaves the app.
 */
import type {Id} from '@library/core/id';
import {
  animationDisabledScreen,
  lazyPage,
  type PageName,
  type PageParams,
  type RouteTable,
} from '@library/core/navigation';
import type {Operation} from '@library/shared/http';
import type {FoundEmployee} from './app/api';
import {RichEditor} from './daily/editor';
import {underlingsOf} from './daily/list/model';
import type {DailyReportReceivers} from './daily/model/types';
import type {CustomerFilterValue} from './projects/model/customerFilter';
import type {ProjectIndexItem} from './projects/model/indexes';
import type {ProjectDetailInfo} from './projects/record';
import {settings} from './settings';
import type {VisitRecord} from './visits/model';

/**
 * Carries no data: whoever gets it can only signal that something changed, and the page that
 * passed it has to load the news itself.
 */
type Changed = () => void;
/** Parameters that a web page hands to the next one, into whose address they all go. */
type Passed = {readonly [field: string]: unknown};

/**
 * What `MapPOI` hands to `onSelect`. All four fields are required, so a place without coordinates
 * can't be picked.
 */
type PickedPlace = {name: string; address: string; latitude: number; longitude: number};

/** A search page for any list: rows are asked for by a path of the gateway, or by a function. */
type CommonSearchParams = {
  /** The key under which past searches are kept. */
  searchKey: string;
  searchNoticeText?: string;
  /**
   * Both ways to ask for rows are optional to the compiler, so the caller must see to it that one
   * of them is given.
   */
  searchApi?: Operation<any, any>;
  searchRequest?: (fields: any) => Promise<any>;
  /**
   * Builds the fields of a request from the page, the limit, the keyword and the rows before it,
   * so the search page needn't know what a particular list calls them.
   */
  onBeforeRequest: (asked: {
    page: number;
    limit: number;
    keyword: string;
    prevDataSource: readonly any[];
  }) => object;
  /**
   * Brings any answer into one shape. `total` is required beside the rows, so a caller whose
   * answer lacks a count has to work one out here.
   */
  onRequestSuccess: (answer: any) => {items: readonly any[]; total: number};
  refreshListProps: object;
};

/**
 * The imports make this file a module, so the interface must be declared global to be seen
 * elsewhere, and it merges with other declarations of its name. `void` alone stands for a page
 * without parameters, `| void` for one whose parameters may be left out.
 */
declare global {
  interface KaRoutes {
    AboutApp: void;
    Settings: void;
    CommonSearch: CommonSearchParams;
    PersonRange: {
      from?: string;
      employeeSelectedList: readonly FoundEmployee[];
      /**
       * The choice comes back through this callback. The lists are readonly on both ways, so a
       * changed selection has to be a new array and the caller's own stays as it was.
       */
      onSelectSuccess: (chosen: readonly FoundEmployee[]) => void;
    };
    /** The kind of report to export, which a link brings as a text. */
    ReportExport: {exportType?: Id} | void;
    /**
     * Each field is optional but the object is not: without wishes a caller still passes `{}`.
     */
    MapPOI: {onSelect?: (place: PickedPlace) => void; from?: string; radius?: number; uid?: Id};

    /** With `visitInfo` a planned visit, without it a new one. */
    CheckIn: {visitInfo?: VisitRecord} | void;
    CheckOut: {id: Id};
    CheckManage: void;
    CheckInList: void;
    CheckDetail: {sales_id: Id; sales_name?: string; date?: string};
    /** The day, and the employees whose visits count; without `employeeInfo` all do. */
    NotCheckInList: {selectedDate: string; employeeInfo?: readonly Id[]};
    VisitHistory: void;
    VisitRecordDetail: {id: Id};

    /** `from`: "tirrel", the office messenger, or anything else. */
    DailyReportCreate: {selectedDate?: string; from?: string} | void;
    /**
     * Only `reportId` is required. The switches are `undefined` when left out, which counts as off
     * in a condition.
     */
    DailyReportDetail: {
      reportId: Id;
      reportDate?: string;
      showReportSwitch?: boolean;
      switchParams?: object;
      isFormTirrelMessage?: boolean;
      isNeedRefreshMySend?: boolean;
      /** Set by a message about a comment: the comment to answer at once. */
      scene?: string;
      /**
       * `settings.commentLink` holds the names `replyTo` and `replyName` as texts for links.
       * Rename them in both places together, since the compiler doesn't connect the two.
       */
      replyTo?: Id;
      replyName?: string;
    };
    DailyReportReceiver: {
      /** The tab to begin with. */
      receiverType?: Id;
      receiver: DailyReportReceivers;
      callback: (chosen: DailyReportReceivers) => void;
    };
    DailyReportNoticeList: void;
    /**
     * `employeeName` also goes into the title, through `underlingsOf`.
     */
    DailyReportListUnderlying: {
      employeeId: Id;
      employeeName?: string;
      deptName?: string;
      reportDate: string;
    };
    DailyReportCase: Passed | void;
    ProjectFollowLog: {
      initialProjectState?: any;
      initialDeptId?: Id;
      onProjectChange?: (project: any) => void;
    } | void;

    ShoppingAdsApply: Passed | void;
    ProjectIssueLandingPage: Passed | void;
    /**
     * Everything but `refreshTable` must be at hand before this page is opened, so an address with
     * plain texts is not enough for it.
     */
    BatchEnroll: {
      initialFilterVal: CustomerFilterValue;
      projectDetail: ProjectDetailInfo;
      selectIndexList: readonly ProjectIndexItem[];
      assignedTaskId: number;
      refreshTable?: Changed;
    };
    /** The tab to begin with, and the picture above the courses. */
    CultivateList: {tab?: string; headUrl?: string} | void;
    ProjectDynamics: {companyId: Id; companyName?: string};

    BrandManagement: void;
    BrandTips: void;
    DailyAnalysisTab: Passed | void;
    /**
     * `saleInfo` is required under this name only, although the same component also serves
     * `DailyAnalysis` and `DailyAnalysisTab`, where it can be missing.
     */
    SaleDailyAnalysis: {saleInfo: Passed; fromType?: string};
    SelfDailyAnalysis: Passed | void;
    SelfDailyAnalysisTab: Passed | void;
    IndustryAnalysis: void;
    /** "dailyAnalysis": where the way back leads. */
    AuditData: {filterInfo?: Passed; fromType?: string; ppeEnv?: string} | void;
    /**
     * Without `title` the page has an empty title, as there is no usual text for it.
     */
    CommonPage: {url: string; title?: string};
    ROICalculator: void;
    Report: Passed | void;
    ReportDetail: Passed | void;
    ReportHistory: Passed | void;
    FollowRecordList: Passed | void;
    /**
     * The index signature lets further fields through unchecked. They arrive as `unknown` and must
     * be narrowed before use.
     */
    CreateFollowRecord: {company_id?: Id; contactInfo?: any; [more: string]: unknown};
    CreateContact: {company_id?: Id; [more: string]: unknown};
  }
}

/** Opens a page only together with its editor. */
const withEditor = async <Module>(page: Promise<Module>) =>
  (await Promise.all([page, RichEditor.preload()]))[0];

/**
 * Made once, outside the table, because `DailyAnalysis`, `DailyAnalysisTab` and
 * `SaleDailyAnalysis` share it; the tab only wraps it to be shown without animation.
 */
const dailyAnalysis = lazyPage(
  async () => (await import('./pages/DailyAnalysis/DailyAnalysis')).DailyAnalysis,
);
/**
 * Shared in the same way by `SelfDailyAnalysis` and its tab.
 */
const selfDailyAnalysis = lazyPage(
  async () => (await import('./pages/SelfDailyAnalysis/SelfDailyAnalysis')).SelfDailyAnalysis,
);

/** Each page loads its code when it is opened: the host runs this bundle for its customer lists, too. */
export const routes: RouteTable<'ka'> = {
  AboutApp: lazyPage(async () => (await import('./pages/AboutApp/AboutApp')).AboutApp),
  Settings: lazyPage(async () => (await import('./pages/Settings/Settings')).Settings),
  MessageSettings: lazyPage(
    async () => (await import('./pages/MessageSettings/MessageSettings')).MessageSettings,
  ),
  ReportExport: lazyPage(async () => (await import('./pages/ReportExport/ReportExport')).ReportExport),
  CommonSearch: lazyPage(async () => (await import('./pages/CommonSearch/CommonSearch')).CommonSearch),
  PersonRange: lazyPage(async () => (await import('./pages/PersonRange/PersonRange')).PersonRange),
  MapPOI: lazyPage(async () => (await import('./pages/MapPOI/MapPOI')).MapPOI),
  CheckIn: lazyPage(async () => (await import('./pages/CheckIn/CheckIn')).CheckIn),
  CheckOut: lazyPage(async () => (await import('./pages/CheckOut/CheckOut')).CheckOut),
  CheckManage: lazyPage(async () => (await import('./pages/CheckManage/CheckManage')).CheckManage),
  CheckInList: lazyPage(async () => (await import('./pages/CheckInList/CheckInList')).CheckInList),
  CheckDetail: lazyPage(async () => (await import('./pages/CheckDetail/CheckDetail')).CheckDetail),
  NotCheckInList: lazyPage(
    async () => (await import('./pages/NotCheckInList/NotCheckInList')).NotCheckInList,
  ),
  VisitHistory: lazyPage(async () => (await import('./pages/VisitHistory/VisitHistory')).VisitHistory),
  VisitRecordDetail: lazyPage(
    async () => (await import('./pages/VisitRecordDetail/VisitRecordDetail')).VisitRecordDetail,
  ),

  SpecialProjectList: lazyPage(
    async () => (await import('./pages/SpecialProjectList/SpecialProjectList')).SpecialProjectList,
  ),
  SpecialProjectDetail: lazyPage(
    async () => (await import('./pages/SpecialProjectDetail/SpecialProjectDetail')).SpecialProjectDetail,
  ),
  ProjectDetail: lazyPage(async () => (await import('./pages/ProjectDetail/ProjectDetail')).ProjectDetail),
  BatchEnroll: lazyPage(async () => (await import('./pages/BatchEnroll/BatchEnroll')).BatchEnroll),
  CultivateList: lazyPage(async () => (await import('./pages/CultivateList/CultivateList')).CultivateList),

  ShoppingAdsApply: lazyPage(
    async () => (await import('./pages/ShoppingAdsApply/ShoppingAdsApply')).ShoppingAdsApply,
  ),
  ProjectIssueLandingPage: lazyPage(
    async () =>
      (await import('./pages/ProjectIssueLandingPage/ProjectIssueLandingPage')).ProjectIssueLandingPage,
  ),
  ProjectDynamics: lazyPage(
    async () => (await import('./pages/ProjectDynamics/ProjectDynamics')).ProjectDynamics,
  ),

  DailyReportList: lazyPage(
    async () => (await import('./pages/DailyReportList/DailyReportList')).DailyReportList,
  ),
  DailyReportDetail: lazyPage(
    async () => (await withEditor(import('./pages/DailyReportDetail/DailyReportDetail'))).DailyReportDetail,
  ),
  ProjectFollowLog: lazyPage(
    async () => (await import('./pages/ProjectFollowLog/ProjectFollowLog')).ProjectFollowLog,
  ),
  DailyReportCase: lazyPage(
    async () => (await withEditor(import('./pages/DailyReportCase/DailyReportCase'))).DailyReportCase,
  ),
  DailyReportCreate: lazyPage(
    async () => (await withEditor(import('./pages/DailyReportCreate/DailyReportCreate'))).DailyReportCreate,
  ),
  DailyReportReceiver: lazyPage(
    async () => (await import('./pages/DailyReportReceiver/DailyReportReceiver')).DailyReportReceiver,
  ),
  DailyReportListUnderlying: lazyPage(
    async () =>
      (await import('./pages/DailyReportListUnderlying/DailyReportListUnderlying')).DailyReportListUnderlying,
  ),
  DailyReportNoticeList: lazyPage(
    async () => (await import('./pages/DailyReportNoticeList/DailyReportNoticeList')).DailyReportNoticeList,
  ),

  BrandManagement: lazyPage(
    async () => (await import('./pages/BrandManagement/BrandManagement')).BrandManagement,
  ),
  BrandTips: lazyPage(async () => (await import('./pages/BrandTips/BrandTips')).BrandTips),
  DailyAnalysis: dailyAnalysis,
  DailyAnalysisTab: animationDisabledScreen(dailyAnalysis),
  SaleDailyAnalysis: dailyAnalysis,
  IndustryAnalysis: lazyPage(
    async () => (await import('./pages/IndustryAnalysis/IndustryAnalysis')).IndustryAnalysis,
  ),
  AuditData: lazyPage(async () => (await import('./pages/AuditData/AuditData')).AuditData),
  SelfDailyAnalysis: selfDailyAnalysis,
  SelfDailyAnalysisTab: animationDisabledScreen(selfDailyAnalysis),
  CommonPage: lazyPage(async () => (await import('./pages/CommonPage/CommonPage')).CommonPage),
  CompanyDetails: lazyPage(
    async () => (await import('./pages/CompanyDetails/CompanyDetails')).CompanyDetails,
  ),
  Report: lazyPage(async () => (await import('./pages/Report/Report')).Report),
  ReportDetail: lazyPage(async () => (await import('./pages/ReportDetail/ReportDetail')).ReportDetail),
  ReportHistory: lazyPage(async () => (await import('./pages/ReportHistory/ReportHistory')).ReportHistory),
  FollowRecordList: lazyPage(
    async () => (await import('./pages/FollowRecordList/FollowRecordList')).FollowRecordList,
  ),
  CreateFollowRecord: lazyPage(
    async () => (await import('./pages/CreateFollowRecord/CreateFollowRecord')).CreateFollowRecord,
  ),
  CreateContact: lazyPage(async () => (await import('./pages/CreateContact/CreateContact')).CreateContact),
  ROICalculator: lazyPage(async () => (await import('./pages/ROICalculator/ROICalculator')).ROICalculator),
};

/**
 * Must stay a key of `routes`, which nothing checks at this line, and should name a page that
 * opens without parameters, as `AboutApp` does.
 */
export const DEFAULT_PAGE = 'AboutApp';

/** Pages that the host shows as tabs of its footer: they have no header. */
const tabs: readonly string[] = ['DailyAnalysisTab', 'SelfDailyAnalysisTab'];
/**
 * Compares whole names: `DailyAnalysisTab` gives true, `DailyAnalysis` gives false though both
 * show the same component.
 */
export const isTab = (routeName: string) => tabs.includes(routeName);

/** Tools and links open these pages, so their way back leads to the app below. */
const openedByTools: readonly string[] = ['CheckManage', 'BrandManagement', 'IndustryAnalysis'];
/**
 * Goes by the name alone, not by how the page was really opened: `CheckManage` gives true from
 * anywhere, `CheckInList` gives false.
 */
export const leavesApp = (routeName: string) => openedByTools.includes(routeName);

/**
 * Mapped over the page names, so a page without a title doesn't compile. The parameters are
 * `Partial` because a title may be asked for before they are complete, and its function has to
 * cope with missing ones.
 */
type Titles = {
  readonly [Page in PageName<'ka'>]: string | ((params: Partial<PageParams<'ka', Page>>) => string);
};
/**
 * Takes a value only if it is a text with something in it. `''`, `undefined` and a number such as
 * 42 all give `usual`.
 */
const textOf = (value: unknown, usual: string) => (typeof value === 'string' && value ? value : usual);

/** The titles above the prompt to connect, which replaces the page with its header. */
const titles: Titles = {
  AboutApp: '关于Pellumo',
  Settings: '设置',
  MessageSettings: '消息提醒设置',
  CommonSearch: '搜索',
  PersonRange: '人员范围',
  ReportExport: '导出至Tirrel',
  MapPOI: '选择拜访地址',
  // The parameters of `CheckIn` may be `void`, which can't be destructured, hence the default.
  // `{visitInfo}` with a visit gives '签到', `{}` gives '新建拜访'.
  CheckIn: ({visitInfo} = {} as never) => (visitInfo ? '签到' : '新建拜访'),
  CheckOut: '签退',
  CheckManage: '拜访',
  CheckInList: '拜访统计',
  CheckDetail: '拜访详情',
  NotCheckInList: '未拜访人员',
  VisitHistory: '拜访历史',
  VisitRecordDetail: '拜访详情',
  DailyReportList: '日报',
  DailyReportCreate: '新建日报',
  DailyReportDetail: '日报详情',
  DailyReportReceiver: '编辑收件人',
  DailyReportNoticeList: '日报消息',
  // The name is optional, so `underlingsOf` has to accept `undefined`.
  DailyReportListUnderlying: ({employeeName}) => underlingsOf(employeeName),
  DailyReportCase: '日报示例',
  BrandManagement: '品牌监控分析',
  BrandTips: '品牌数据操作指引',
  DailyAnalysis: '日常分析',
  DailyAnalysisTab: '分析',
  SaleDailyAnalysis: '日常分析',
  SelfDailyAnalysis: settings.selfDailyAnalysisTitle,
  SelfDailyAnalysisTab: '分析',
  IndustryAnalysis: '行业分析',
  AuditData: '审核数据',
  CommonPage: ({title}) => textOf(title, ''),
  CompanyDetails: '客户经营分析',
  SpecialProjectList: '活动专区',
  SpecialProjectDetail: '活动详情',
  ProjectDetail: ({name}) => textOf(name, '项目详情'),
  // `Passed` fields are `unknown` and the whole object may be absent: `?.` covers the second,
  // `textOf` the first. `{companyName: 'A'}` gives 'A', `{companyName: 7}` the usual text.
  ShoppingAdsApply: params => textOf(params?.['companyName'], 'Merrin大促报名'),
  ProjectIssueLandingPage: params => textOf(params?.['entityName'], '项目落地页'),
  ProjectFollowLog: '项目跟进记录',
  BatchEnroll: '批量报名',
  CultivateList: '三刷活动',
  ProjectDynamics: ({companyName}) => textOf(companyName, '项目动态'),
  ROICalculator: 'ROI计算器',
  Report: '经营报告',
  ReportDetail: '经营报告',
  ReportHistory: '历史分享报告',
  FollowRecordList: '全部跟进记录',
  CreateFollowRecord: '添加跟进记录',
  CreateContact: '新建联系人',
};

/**
 * Finds the title by name, then calls it with the parameters if it is a function: `ProjectDetail`
 * with `{name: 'A'}` gives 'A', with nothing '项目详情'. The default replaces `undefined` but not
 * `null`, on which the destructuring in `titles` would throw.
 */
export function titleOf(routeName: string, params: object = {}): string {
  // `hasOwn` keeps inherited keys out: a route called `toString` would otherwise find the method
  // of `Object.prototype` and have it called as a title.
  const title = Object.hasOwn(titles, routeName) ? titles[routeName as PageName<'ka'>] : '';
  // The functions expect different parameters, so their union can't be called with a plain
  // `object`. The cast gives up that check, and the caller answers for matching the parameters to
  // the page.
  return typeof title === 'function' ? (title as (params: object) => string)(params) : title;
}
