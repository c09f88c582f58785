import type {Account} from './accounts';
import type {Spender} from './costs';

/** The groups of cards on the channel's home page. */
export const cardGroups: Readonly<Record<string, readonly string[]>> = {
  消耗: [
    'product_cost',
    'today_performance',
    'department_cost',
    'industry_cost',
    'agent_cost',
    'direct_customer_cost',
    'self_operation_cost',
    'car_advertising_cost',
    'ad_cost',
    'native_ad_cost',
  ],
  任务: ['performance_single', 'performance_task', 'tavrin_progress', 'frame_amount'],
  服务: [
    'risk_control_violation',
    'smb_communication',
    'smb_trend',
    'complaint_ticket',
    'team_score',
    'study_score',
  ],
  业务线: [
    'search_cost',
    'e_commerce_cost',
    'eshop',
    'goods_cost',
    'brand_product_cost',
    'brand_performance',
  ],
  MCN: ['mcn_manage', 'mcn_order_cost', 'mcn_receive_order_cost', 'mcn_department_cost', 'mcn_performance'],
  服务商: ['corrib_gmv', 'corrib_performance', 'corrib_department_cost'],
};

/** The turnover of the channel's customers in each line of business, as a part of their costs. */
export const shares = {
  gmv: 0.1,
  drainage: 0.1,
  merrin: 0.2,
  orders: 0.06,
  settled: 0.04,
  mcnAds: 0.05,
  corribDouble: 0.06,
  corribSingle: 0.04,
  adSearch: 0.12,
  merrinSearch: 0.08,
  liveDirectPush: 0.1,
  liveDrainage: 0.06,
  shortView: 0.03,
  productCard: 0.01,
  /** Six products. */
  brand: 0.24,
} as const;

/** Spenders with only a part of their costs. */
export const partOf = (spenders: readonly Spender[], share: number): readonly Spender[] =>
  spenders.map(({today, yesterday, dayBefore}) => ({
    today: today * share,
    yesterday: yesterday * share,
    ...(dayBefore !== undefined && {dayBefore: dayBefore * share}),
  }));

export const channelShare = (accounts: readonly Account[], line: keyof typeof shares) =>
  partOf(accounts, shares[line]);
