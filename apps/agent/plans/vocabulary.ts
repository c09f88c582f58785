/** The codes by which a plan is switched on or off, whether it is delivered or not. A frozen plan can't be switched. */
export const OPT_STATUS_ENABLE = 0;
export const OPT_STATUS_DISABLE = 1;
export const OPT_STATUS_FROZEN = 2;

type Options = readonly {value: string; label: string}[];

const options = (labels: Readonly<Record<string, string>>): Options =>
  Object.entries(labels).map(([value, label]) => ({value, label}));

export const AD_STATUS_LIST = options({
  DELIVERY_OK: '投放中',
  OFFLINE_AUDIT: '审核不通过',
  NO_SCHEDULE: '不在投放时段',
  DISABLE: '暂停',
  CAMPAIGN_DISABLE: '已被广告组暂停',
  OFFLINE_BUDGET: '计划超出预算',
  ADVERTISER_PRE_OFFLINE_BUDGET: '广告主接近预算',
  ADVERTISER_OFFLINE_BUDGET: '广告主超出预算',
  CAMPAIGN_OFFLINE_BUDGET: '广告组超出预算',
  OFFLINE_BALANCE: '账户余额不足',
  AUDIT: '新建审核中',
  REAUDIT: '修改审核中',
  CREATE: '计划新建',
  DELETE: '已删除',
  TIME_DONE: '已完成',
  NO_DELETE: '未删除',
  TIME_NO_REACH: '未到投放时间',
  SOME_DELIVERY_OK: '部分投放中',
});

export const LANDING_TYPE_LIST = options({
  LINK: '销售线索收集',
  ARTICLE: '文章推广',
  APP: '应用推广',
  GOODS: '商品推广(Drevo)',
  DPA: '产品目录推广',
  STORE: '门店推广',
  JINTRA: 'Jintra号推广',
  SHOP: '电商店铺推广',
});

export const AD_PRICING_TYPES = options({
  CPM: 'CPM',
  CPC: 'CPC',
  oCPC: 'oCPC',
  CPA: 'CPA',
  OCPM: 'oCPM',
  CPV: 'CPV',
});

export const SORT_OPTION = options({
  cost_descend: '消耗最高',
  convertCnt_descend: '转化数最多',
  conversionCost_ascend: '转化成本最低',
  showCnt_descend: '展示数最高',
});
