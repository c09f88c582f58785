import {ECOLOGY} from './departments';

/** A kind of advertising that the company pushes. `share` is its part of all costs for what is `boughtAs` the same. */
export type Product = {
  key: string;
  name: string;
  boughtAs: '竞价' | '品牌';
  share: number;
  /** The share in the period before; missing if it equals `share`. */
  formerShare?: number;
  /** The part of its cost that is spent where the sale happens, too. */
  closedShare?: number;
  /** The part of the hosts of live broadcasts who use it, in percent. */
  hosts?: number;
  /** The number of packages that are rebuilt. */
  packages?: number;
  hasTarget?: false;
  /** The only department that sells it. */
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
