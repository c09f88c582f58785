import {appSettings} from '@library/common/config';
import {ownNames} from './app/ownNames';

/** For sales. */
export const settings = appSettings({
  /** The picture on the card of a shared activity that has no poster. */
  activityThumbnail: 'https://cdn.pellumo.example/activity.png',
  /** The versions of the web pages about projects that the pre-release shows. */
  activityIntroLane: ['', '', ''],
  promotionLane: ['', '', ''],
  promotionEnvLane: ['', '', ''],
  projectTaskLane: ['', '', ''],
  /** The release channel of the pages for tasks. */
  projectTaskChannel: 'prod',
  /** The picture of special projects that have none of their own. */
  projectGroupPicture: 'https://cdn.pellumo.example/project-group.png',
  /** The version of an analysis page that is shown before its release: none, in tests, in the pre-release. */
  dailyAnalysisLane: ['', '', ''],
  selfDailyAnalysisLane: ['', '', ''],
  auditDataLane: ['', '', ''],
  companyDetailsLane: ['', '', ''],
  reportLane: ['', '', ''],
  /** For the pages of a single report, and of reports shared before. */
  reportDetailLane: ['', '', ''],
  followRecordListLane: ['', '', ''],
  industryOpportunityLane: ['', '', ''],
  /** Salespeople, by their ids with commas between them, who see all of China's sales, and the department for these. */
  specialUsers: '',
  chinaSaleDepId: 120293,
  /** The title of the analysis that everybody can set up. */
  selfDailyAnalysisTitle: '自助日常分析',
  /** The contact for the brands of each unit. */
  firstUnitContact: '',
  secondUnitContact: '',
  thirdUnitContact: '',
  fourthUnitContact: '',
  /** The guide to brand management, a document of the office messenger. */
  brandGuide: 'https://docs.pellumo.example/brand-guide',
  /** The results of customer lessons, a page in the office messenger. */
  cultivateDashboard: 'https://messenger.pellumo.example/client/mini_program/open?appId=cultivate',

  /** The planning system's lists of choices, by the names with which `/general/enums/v2` is asked for them. */
  enumTypes: ownNames([
    'PROMOTION_STAGE',
    'PROJECT_SHOW_STATUS',
    'PROMOTION_PRODUCT',
    'CULTIVATE_TYPE',
    'SPECIAL_TAG',
    'PRIORITY',
    'VISIT_LEVEL',
    'CUSTOMER_TYPE',
    'CUSTOMER_LEVEL',
    'PROJECT_GROUP_STATUS',
    'TODAY_REWARD_PROBABILITY',
    'ISSUE_STATUS',
    'CULTIVATE_CUSTOMER_STATUS',
    'CONSUME_GOODS_INDUSTRY_TAG',
    'CUSTOMER_ANALYSIS_PROJECT_TYPE',
  ]),
  /** Rights to parts of the app, and the kinds (`auth_type_list`) by which the sales system is asked for them. */
  salesRights: ownNames([
    'CAN_ADD_CONSUME_CARD',
    'CAN_ADD_WARNING_CARD',
    'CAN_ADD_CUSTOMER_CARD',
    'CAN_ADD_PERFORMANCE_CARD',
    'CAN_ADD_PROJECT_CARD',
    'CAN_DOWNLOAD_BRAND_ANALYSIS_DATA',
    'CAN_DOWNLOAD_INDUSTRY_ANALYSIS_DATA',
    'CAN_VIEW_VISIT_TEAM_RECORD',
  ]),
  salesRightKinds: ownNames(['DAILY_REPORT_CARD', 'ANALYSIS_DOWNLOAD', 'VISIT_TEAM']),
  /** The messages by which the analysis pages tell the app where to go: their `type`. */
  analysisMessages: ownNames([
    'BRAND_LANDSCAPE',
    'BRAND_PORTRAIT',
    'BRAND_TIPS',
    'BRAND_DOWNLOAD_UNHANDLE',
    'DAILY_JUMP_2_SALE',
    'DAILY_JUMP_2_AUDIT',
    'DAILY_JUMP_2_COMPANY_DETAILS',
    'DAILY_JUMP_2_COMPANY_LIST',
    'DAILY_BACK',
    'INDUSTRY_LANDSCAPE',
    'INDUSTRY_PORTRAIT',
    'INDUSTRY_DOWNLOAD_UNHANDLE',
    'NAVIGATE_2_COMMON_PAGE',
    'AUDIT_BACK',
    'JUMP_2_REPORT_CREATE',
    'JUMP_2_FOLLOW_RECORD_LIST',
    'JUMP_2_CREATE_FOLLOW_RECORD',
    'JUMP_2_REPORT_DETAIL',
    'JUMP_2_REPORT_HISTORY',
    'REPORT_CREATE_BACK',
    'JUMP_2_CLUE_DETAIL',
    'LIST_JUMP_2_CREATE_FOLLOW_RECORD',
    'FOLLOW_RECORD_LIST_BACK_COMPANY_DETAILS',
  ]),

  /** The planning system's numbers for the `category` of projects. None may be 0. */
  projectCategories: {
    SPECIAL_PROJECT: 1,
    CULTIVATE: 2,
    PRODUCT_PROMOTION: 3,
    STIMULATE: 4,
    INCENTIVE: 5,
  },
  /** Whether special projects are launched: the value of `online` for those that are. */
  launchedProjects: 1,
  /** `customerItemType`: what a row of a project's customers stands for. None may be 0. */
  customerItemTypes: {RELATE_GROUP: 1, GROUP: 2, COMPANY: 3, CUSTOMER: 4, ACCOUNT: 5},
  /** `displayCustomerType`: customers who take part, and those who don't. */
  displayCustomerTypes: {ENROLL: 1, UNENROLL: 2},
  /** `order` in `orderBy`, for the largest and for the smallest first. */
  customerOrders: {descend: 1, ascend: 2},
  /** How a figure is written: its `formatType` or `unitType`. */
  figureFormats: {RATIO: 1, PERCENT: 2, MONEY: 3, COUNT: 4, PLAIN: 5, BOOLEAN: 6},
  /** The `status` and the `channel` of the tasks that a project gives to salespeople. */
  issueStates: {INIT: 1, DOING: 2, DONE: 3},
  issueChannels: {
    ENROLL: 1,
    SHARE: 2,
    INCENTIVE_SHARE: 3,
    FORM: 4,
    STIMULATE: 5,
    INCENTIVE: 6,
    RSS_EXCHANGE: 7,
  },

  /** The `card_type` of the cards in daily reports. */
  reportCards: {
    ABNORMAL_WARNING: 'abnormal_warning',
    COST: 'cost',
    CUSTOMER: 'customer',
    OPPORTUNITY: 'opportunity',
    PERFORMANCE_PROGRESS: 'performance_progress',
    PIPELINE: 'pipeline',
    PROBLEM: 'problem',
    PROJECT: 'project',
  },
  /** The kinds of problems that a report can tell, each with a `card_type` of its own. */
  reportProblems: [
    ['customer_problem', '客户问题'],
    ['product_problem', '产品问题'],
    ['policy_problem', '政策问题'],
    ['other_problem', '其他问题'],
  ],
  /** On these cards, the `cost_tag` of costs that still grow and of those that count for targets. */
  costTags: {REAL_TIME: 'REAL_TIME', PERFORMANCE: 'PERFORMANCE'},
  /** The same two among a customer's `tag`s, and those of the other tags that are shown. */
  customerCostTags: {REAL_COST: 'REAL_COST', PERFORMANCE_COST: 'PERFORMANCE_COST'},
  customerTags: [['TOP_COST', '消耗TOP']],
  /** The fields of the cards `PIPELINE`, which old reports have for opportunities. */
  pipelineFields: {name: 'opportunity_name', customer: 'customer_name', stage: 'opportunity_stage_name'},
  /** In links with `scene=replyComment`, which open a report and an answer: the comment's id, and who wrote it. */
  commentLink: {id: 'replyTo', writer: 'replyName'},

  /** A visit's `visit_type` in the sales system: to a customer, about an opportunity, to an agent, or another one. */
  visitTypes: {WORKSET: 1, OPPORTUNITY: 2, AGENT: 3, OTHER: 4},
  /** Its `sign_in_scenario`, for an agent who is known, may become one, or is accompanied on a visit. */
  visitScenarios: {STOCK_AGENT: 1, POTENTIAL_AGENT: 2, ACCOMPANIED_AGENT: 3},
  /** What a visit can be for, its `service_content`. */
  visitContents: [
    [1, '提案'],
    [2, '复盘'],
    [3, '培训'],
    [4, '关系维护'],
  ],
  /** The department that helps with shootings and broadcasts, and the `service_content` of its visits. */
  supportDepartment: 140001,
  supportContents: [
    [101, '素材拍摄'],
    [102, '直播陪跑'],
    [103, '账户诊断'],
  ],
});
