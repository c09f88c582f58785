import {ECOLOGY} from './departments';

/** A kind of advertising that the company pushes: its share of all that one way of buying costs. */
export type Product = {
  key: string;
  name: string;
  boughtAs: '竞价' | '品牌';
  share: number;
  /** In the period before, where it differs. */
  formerShare?: number;
  /** How much of it is spent where the sale happens, too. */
  closedShare?: number;
  /** Of 100 hosts of live broadcasts, those who use it. */
  hosts?: number;
  /** Packages that are rebuilt. */
  packages?: number;
  hasTarget?: false;
  /** Sold by this department alone. */
  department?: number;
};

export const products: readonly Product[] = [
  {key: 'pay_roi', name: '支付ROI', boughtAs: '竞价', share: 0.25, formerShare: 0.2},
  {key: 'roi2', name: 'ROI2', boughtAs: '竞价', share: 0.15, hosts: 24},
  {key: 'minigame', name: '小游戏', boughtAs: '竞价', share: 0.1, closedShare: 0.6},
  {key: 'playlet', name: '短剧', boughtAs: '竞价', share: 0.05, closedShare: 0.6},
  {key: 'sdk', name: 'SDK', boughtAs: '竞价', share: 0.05, packages: 12, hasTarget: false},
  {key: 'brand_grass_bid', name: '种草竞价', boughtAs: '竞价', share: 0.1},
  {key: 'brand_grass_treaty', name: '种草合约', boughtAs: '品牌', share: 0.2},
  {
    key: 'self_close_loop_ec_roi_2',
    name: '电商ROI2',
    boughtAs: '竞价',
    share: 0.1,
    department: ECOLOGY,
  },
];

export const findProduct = (key: unknown) => products.find(product => product.key === key);
