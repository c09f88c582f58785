import type {EnumLists, SystemEnumItem} from '@library/shared/enums';

/**
 * The categories of projects: managed ones, sales lessons and salons, product tests, competitions, rewards for
 * customers.
 */
export const CATEGORY = {special: 1, cultivate: 2, product: 3, stimulate: 4, incentive: 5} as const;

/** The units in which a project counts its customers. */
export const GRANULARITY = {relationGroup: 1, group: 2, company: 3, customer: 4, account: 5} as const;

export const STATUS = {running: 1, ended: 2, unconfirmed: 7, tracking: 1000} as const;

export const CHANNEL = {enroll: 1, share: 2, incentiveShare: 3, form: 4, stimulate: 5} as const;

/** The states of tasks and of special projects. */
export const PROGRESS = {ahead: 1, running: 2, ended: 3} as const;

export const FORMAT = {ratio: 1, percent: 2, money: 3, count: 4, plain: 5} as const;

export const ORDER = {descending: 1, ascending: 2} as const;
export const ENROLMENT = {enrolled: 1, others: 2} as const;

export const WEB_COURSE = 3003;

const counted = (...texts: readonly string[]): SystemEnumItem[] =>
  texts.map((desc, at) => ({code: at + 1, desc}));

/** The codes are numbers. */
export const projectEnums: EnumLists = {
  PROMOTION_STAGE: counted('内测', '公测', '推广', '成熟'),
  PROJECT_SHOW_STATUS: [
    {code: STATUS.running, desc: '进行中'},
    {code: STATUS.ended, desc: '已结束'},
    {code: STATUS.unconfirmed, desc: '待确认'},
    {code: STATUS.tracking, desc: '目标追踪期'},
  ],
  PROMOTION_PRODUCT: counted('搜索广告', '直播推广', '短视频推广'),
  CULTIVATE_TYPE: counted('网课', '行业沙龙', '客户沙龙', '总部参访'),
  SPECIAL_TAG: [
    {
      code: 1000,
      desc: '增长专项',
      children: [
        {code: 1001, desc: '大促'},
        {code: 1002, desc: '新客'},
      ],
    },
    {code: 2000, desc: '产品专项'},
    {
      code: 3000,
      desc: '学习专项',
      children: [
        {code: 3001, desc: '读书会'},
        {code: WEB_COURSE, desc: '网课'},
      ],
    },
  ],
  PRIORITY: counted('P0', 'P1', 'P2', 'P3'),
  VISIT_LEVEL: counted('高层', '中层', '执行层'),
  CUSTOMER_TYPE: counted('品牌直客', '效果直客', '代理商'),
  CUSTOMER_LEVEL: counted('头部', '腰部', '长尾'),
  PROJECT_GROUP_STATUS: counted('未开始', '进行中', '已结束'),
  TODAY_REWARD_PROBABILITY: counted('高', '中', '低'),
  ISSUE_STATUS: counted('未开始', '进行中', '已结束'),
  CULTIVATE_CUSTOMER_STATUS: counted('已邀约', '已到场', '已转化'),
  CONSUME_GOODS_INDUSTRY_TAG: counted('美妆个护', '食品饮料', '汽车出行'),
  CUSTOMER_ANALYSIS_PROJECT_TYPE: counted('激励', '产品', '任务', '学习'),
};
