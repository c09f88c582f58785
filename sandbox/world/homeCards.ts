/*
 * Decides which cards a home page area shows and builds their settings. A single table holds each
 * card's id, code, label and sometimes its app, and the lists for departments, areas and staff
 * refer to cards by their key in that table. One function picks a list from the area, the person
 * and the department; another turns the picked keys into settings, numbers them by their place in
 * the list, and adds the portal's addresses where a card has some. The bar above the channel area
 * is made separately and takes no part in this choice.
 */
import type {ConfigurableCardItem} from '@library/components/ConfigurableView';
import type {ContentLayout} from '../../apps/ostrel_biz_app/components/ContentCards/contentItem';
import type {ContentCardSettings} from '../../apps/ostrel_biz_app/home/cardSettings';
import {CHINA_SALES, ECOLOGY, SELF_SERVICE} from './departments';
import type {Person} from './people';

/** A card keeps its id in every list, so that it stays on the page when another department is chosen. */
const cards = {
  consumption: [1, 'dataBoard_consumeBoard', '实时消耗'],
  goldCoins: [2, 'dataBoard_with_dept_picker_goldCoinCard', '金币'],
  channelBoard: [2, 'dashBoard', '渠道数据看板'],
  managerBoard: [3, 'managerBoard', '管理看板'],
  achievement: [4, 'achievementBoard_dataBoard', '业绩进度'],
  leaderAchievement: [5, 'achievementBoard_dataBoard_for_leader', '业绩看板'],
  leaderConsumption: [6, 'dataBoard_consumeBoard_for_leader', '消耗看板'],
  sendProducts: [7, 'dataBoard_with_dept_picker_sendProduct', '主推产品'],
  keyProducts: [8, 'dataBoard_with_dept_picker_sendProduct_for_leader', '重点关注指标'],
  warnings: [9, 'warningIndex', '预警指标'],
  eventNavigation: [10, 'eventNavigation', '事件导航'],
  topics: [11, 'topicCard', '热门专题'],
  indicators: [12, 'dataIndicatorCard', '数据指标'],
  contents: [13, 'imageTextCard', '精选内容'],
  learning: [30, 'lessonStatistics', '学习统计', 'marketing_service'],
  visits: [31, 'taskRecord', '今日拜访', 'local_life'],
  merchants: [32, 'bd_notification_summary', '客户预警', 'local_life_innovation'],
  searchCost: [42, 'search_cost', '搜索', 'prm_app'],
  corribGmv: [41, 'corrib_gmv', 'Corrib实时GMV', 'prm_app'],
  eCommerceCost: [43, 'e_commerce_cost', '引流电商', 'prm_app'],
  goodsCost: [45, 'goods_cost', '商品卡', 'prm_app'],
  eshop: [44, 'eshop', 'Merrin分体裁', 'prm_app'],
  corribPerformance: [46, 'corrib_performance', '服务商订单分析', 'prm_app'],
  corribDepartments: [47, 'corrib_department_cost', '服务商订单部门趋势', 'prm_app'],
  mcnManage: [49, 'mcn_manage', 'MCN经营情况', 'prm_app'],
  mcnOrders: [50, 'mcn_order_cost', 'MCNCorrib下单', 'prm_app'],
  mcnIncome: [51, 'mcn_receive_order_cost', 'MCNCorribGMV收入', 'prm_app'],
  mcnPerformance: [52, 'mcn_performance', 'MCN广告消耗', 'prm_app'],
  mcnDepartments: [48, 'mcn_department_cost', 'MCN广告消耗部门趋势', 'prm_app'],
  brandProducts: [53, 'brand_product_cost', '品牌产品消耗', 'prm_app'],
  brandPerformance: [54, 'brand_performance', '品牌业绩', 'prm_app'],
  nativeAds: [55, 'native_ad_cost', '竞价原生广告', 'prm_app'],
  frames: [56, 'frame_amount', '框架认领', 'prm_app'],
  agentCost: [66, 'agent_cost', '代理/客户趋势', 'prm_app'],
  riskControl: [67, 'risk_control_violation', '风控违规', 'prm_app'],
  industryCost: [62, 'industry_cost', '行业趋势', 'prm_app'],
  directCustomers: [63, 'direct_customer_cost', '业务渗透比例', 'prm_app'],
  productCost: [60, 'product_cost', '业绩消耗总览', 'prm_app'],
  departmentCost: [61, 'department_cost', '部门趋势', 'prm_app'],
  todayPerformance: [80, 'today_performance', '今日实时消耗', 'prm_app'],
  selfOperation: [81, 'self_operation_cost', '自运营消耗', 'prm_app'],
  nativeAdBoard: [82, 'car_advertising_cost', '原生广告', 'prm_app'],
  connection: [83, 'smb_communication', '自助客户建联数据', 'prm_app'],
  smallBusiness: [84, 'smb_trend', '自助客户趋势', 'prm_app'],
  complaints: [85, 'complaint_ticket', '客诉工单', 'prm_app'],
  teamScore: [86, 'team_score', '团队总分', 'prm_app'],
  studyScore: [87, 'study_score', '个人学分', 'prm_app'],
  adCost: [70, 'ad_cost', '投放2.0', 'prm_app'],
  singleTask: [71, 'performance_single', '单记任务进度', 'prm_app'],
  channelTask: [72, 'performance_task', '任务进度', 'prm_app'],
  tavrinTasks: [73, 'tavrin_progress', '签单/消耗进度', 'prm_app'],
} satisfies Record<string, readonly [id: number, code: string, name: string, appKey?: string]>;

/** The ids of all cards. */
export const cardIds = Object.values(cards).map(([id]) => id);

/**
 * Adds the layout to the library's settings; among the cards here, just `imageTextCard` sets it.
 */
type CardSettings = ContentCardSettings & {layout?: ContentLayout};

/** The settings of cards whose contents come from the portal. */
const contentSettings: Readonly<Record<string, Partial<CardSettings>>> = {
  imageTextCard: {layout: 'grid', dataConfig: {method: 'get', url: '/app_portal/backend/home/contents'}},
  topicCard: {
    dataConfig: {method: 'get', url: '/app_portal/backend/home/topics'},
    extra: {jumpUrl: 'pordex3711://micro_app/open?app=marketing_service&page=MarketingBooks'},
  },
  dataIndicatorCard: {
    dataConfig: {method: 'get', url: '/app_portal/backend/home/indicators'},
    extra: {
      jumpUrl: 'pordex3711://micro_app/open?app=ka&page=DailyAnalysis',
      questionMarkMsg: '今日数据每小时更新，环比为昨日同时段。',
    },
  },
};

/**
 * The table is checked with `satisfies` and not annotated, so this is a union of its exact keys. A
 * misspelt key in a list below therefore fails the type check.
 */
type Card = keyof typeof cards;

/**
 * Compared with `String(moduleId)`, so that the number 100 and the text '100' both match.
 */
const CHANNEL_AREA = '100';

/** The cards that always stand above an area, whatever the user has chosen. */
export const fixedCardsOf = (moduleId: unknown): ConfigurableCardItem[] =>
  String(moduleId) === CHANNEL_AREA
    ? [{id: 40, code: 'channel_filter_bar', name: '渠道筛选', appKey: 'prm_app', order: 0}]
    : [];

/**
 * The cards for a chosen department, by its number. The place in a list becomes the place on the
 * page, so moving an entry moves the card. A department without an entry gets `consumption` alone,
 * from `chooseCards`.
 */
const byDepartment: Readonly<Record<number, readonly Card[]>> = {
  [CHINA_SALES]: ['consumption', 'achievement', 'keyProducts'],
  120301: ['managerBoard', 'consumption', 'sendProducts'],
  120302: ['managerBoard', 'keyProducts', 'leaderAchievement', 'leaderConsumption'],
  [ECOLOGY]: ['consumption', 'leaderAchievement', 'keyProducts'],
  [SELF_SERVICE]: ['consumption', 'achievement', 'goldCoins'],
};

/**
 * The order on the page follows this list and not the ids: `productCost` has id 60 but comes
 * first, and `channelBoard` has id 2 but comes last, as number 35.
 */
const channelCards: readonly Card[] = [
  'productCost',
  'todayPerformance',
  'departmentCost',
  'industryCost',
  'directCustomers',
  'agentCost',
  'riskControl',
  'selfOperation',
  'nativeAdBoard',
  'connection',
  'smallBusiness',
  'complaints',
  'teamScore',
  'studyScore',
  'adCost',
  'nativeAds',
  'singleTask',
  'channelTask',
  'tavrinTasks',
  'searchCost',
  'eCommerceCost',
  'eshop',
  'goodsCost',
  'brandProducts',
  'brandPerformance',
  'frames',
  'corribGmv',
  'corribPerformance',
  'corribDepartments',
  'mcnManage',
  'mcnOrders',
  'mcnIncome',
  'mcnPerformance',
  'mcnDepartments',
  'channelBoard',
];

/**
 * `NonNullable` makes the type demand an entry for each possible sequence, so `chooseCards` needs
 * no fallback when it looks one up.
 */
const localCards: Readonly<Record<NonNullable<Person['sequence']>, readonly Card[]>> = {
  OS: ['visits'],
  IS: ['visits'],
  BD: ['merchants'],
  // Managers get no card for warnings.
  BDM: ['merchants', 'visits'],
};

/**
 * Picks the keys of the cards, not their settings. The first rule that matches wins, so the order
 * of the tests is their precedence: area, auditor, sequence, department, part. Somebody with the
 * sequence BD who chooses department 120301, for example, still gets `merchants` alone.
 */
function chooseCards(
  {kind, part, sequence}: Person,
  moduleId: unknown,
  department: unknown,
): readonly Card[] {
  // Comes first because this area has the same cards for everybody, auditors included.
  if (String(moduleId) === CHANNEL_AREA) return channelCards;
  if (kind === 'auditor') return ['contents'];
  if (sequence) return localCards[sequence];
  // The department may arrive as text: '120301' is converted and finds its entry. Text that isn't
  // a number becomes NaN, finds nothing and gets the fallback. An empty or zero department counts
  // as none and goes on to the next rule.
  if (department) return byDepartment[Number(department)] ?? ['consumption'];
  return part === 'sells'
    ? ['consumption', 'warnings', 'eventNavigation', 'topics', 'indicators', 'learning']
    : ['consumption'];
}

/** The cards of an area of the home page, for a department or, without one, for the person. */
export const homeCardsOf = (person: Person, moduleId: unknown, department: unknown) =>
  chooseCards(person, moduleId, department).map((name, at): CardSettings => {
    // The annotation gives all rows an optional fourth place. Rows with three values then take the
    // default app.
    const [id, code, label, appKey = 'ostrel_biz_app']: readonly [number, string, string, string?] =
      cards[name];
    // Looked up by the card's code, not by its key. For most cards this is undefined: they get no
    // title, and spreading it adds nothing. The card `topics`, fourth in the list for `sells`,
    // finds `topicCard` and gets order 4, its label as title, and the portal's address.
    const content = contentSettings[code];
    return {id, code, name: label, appKey, order: at + 1, title: content && label, ...content};
  });
