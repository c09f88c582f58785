import type {IndicatorItem} from '../../apps/ostrel_biz_app/components/ContentCards/indicators';
import {type Backend, type Call, portalEnvelope} from '../backend';
import {type Account, accountsIn, market} from '../world/accounts';
import {costsAt} from '../world/costs';
import {contents, topics} from '../world/library';

const COMMON = 1;
const MAIN = 10;

const inWan = (yuan: number) =>
  `${(yuan / 10_000).toLocaleString('en-US', {maximumFractionDigits: 2, roundingMode: 'trunc'})}万`;

/** Two columns: the caller's own consumption, and the market's. */
const indicators = ({person, world}: Call) => {
  const costs = costsAt(world.now());
  const column = (name: string, accounts: readonly Account[]): IndicatorItem[] => {
    const {cost, before, diff, ratio} = costs.soFar(accounts);
    const ascendOrDescend = diff < 0 ? 2 : 1;
    return [
      {
        ascendOrDescend,
        type: MAIN,
        label: name,
        value: inWan(cost),
        questionMarkMsg: `${name}为今日已结束各小时之和。`,
        jumpUrl: 'pordex3711://micro_app/open?app=ka&page=DailyAnalysis',
      },
      {type: COMMON, label: '昨日同时段', value: inWan(before)},
      {ascendOrDescend, type: COMMON, label: '环比', value: `${ratio.toFixed(2)}%`},
    ];
  };
  return [column('我的消耗', accountsIn({owner: person.id})), column('大盘消耗', market)];
};

/** The contents of home page cards, at the addresses that the cards' settings name. */
export const homeContents: Backend = {
  name: 'homeContents',
  roots: ['/prod/portal/app_portal/backend/home', '/test/portal/app_portal/backend/home'],
  needs: 'session',
  ...portalEnvelope,
  routes: {'GET /contents': () => contents, 'GET /topics': () => topics, 'GET /indicators': indicators},
};
