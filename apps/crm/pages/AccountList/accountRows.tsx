import {StyleSheet} from 'react-native';
import {BIZ_LINE_MAP} from '../../components/businessLines';
import type {DataRowConfig} from '../../components/DataRows';
import {RatioValue} from '../../components/RatioValue';

/** The parts of the account list, for one business line. */
export type AccountDetailConfig = {
  /** Shows the sums of the line above its accounts. */
  showHeader: boolean;
  /** Lets the user choose between all accounts and those active today, with which the list begins. */
  showFilter: boolean;
  headerConfig: readonly (readonly DataRowConfig[])[];
  /** The rows of figures for each account. */
  listConfig: readonly DataRowConfig[];
};

const divider: readonly DataRowConfig[] = [{showDivider: true}];

const ad: AccountDetailConfig = {
  showHeader: true,
  showFilter: true,
  headerConfig: [
    [
      {label: '今日总消耗', key: 'today_sell_cost', ratioKey: 'cost_ratio'},
      {label: '今日品牌消耗', key: 'today_sell_brand_cost', ratioKey: 'brand_cost_ratio'},
      {label: '今日竞价消耗', key: 'today_sell_bid_cost', ratioKey: 'bid_cost_ratio'},
    ],
    divider,
    [
      {label: '昨日总消耗', key: 'yesterday_sell_cost'},
      {label: '昨日品牌消耗', key: 'yesterday_sell_brand_cost'},
      {label: '昨日竞价消耗', key: 'yesterday_sell_bid_cost'},
    ],
    divider,
    [
      {label: '当前总余额', key: 'balance'},
      {label: '当前可用余额', key: 'valid_balance'},
      {label: '当前现金余额', key: 'cash_balance'},
    ],
  ],
  listConfig: [
    {label: '账户余额', key: 'balance'},
    {label: '昨日消耗', key: 'yesterday_sell_cost'},
  ],
};

const corrib: AccountDetailConfig = {
  showHeader: true,
  showFilter: true,
  headerConfig: [[{label: '今日总消耗', key: 'today_sell_cost'}]],
  listConfig: [{label: '今日消耗', key: 'today_sell_cost'}],
};

const merrin: AccountDetailConfig = {
  showHeader: true,
  showFilter: true,
  headerConfig: [
    [
      {label: '今日总消耗', key: 'today_sell_cost', ratioKey: 'cost_ratio'},
      {label: '- 短视频（PC）', key: 'today_sell_short_video_cost', ratioKey: 'short_video_cost_ratio'},
      {label: '- 直播（PC）', key: 'today_sell_live_cost', ratioKey: 'live_cost_ratio'},
      {label: '- 小店', key: 'today_sell_xiaodian_cost', ratioKey: 'xiaodian_cost_ratio'},
    ],
    divider,
    [
      {label: '昨日总消耗', key: 'yesterday_sell_cost'},
      {label: '- 短视频（PC）', key: 'yesterday_sell_short_video_cost'},
      {label: '- 直播（PC）', key: 'yesterday_sell_live_cost'},
      {label: '- 小店', key: 'yesterday_sell_xiaodian_cost'},
    ],
    divider,
    [
      {label: '当前总余额', key: 'balance'},
      {label: '当前赠款余额', key: 'grant_balance'},
      {label: '当前非赠款余额', key: 'non_grant_balance'},
      {label: '当前可用余额', key: 'valid_balance'},
      {label: '当前现金余额', key: 'cash_balance'},
    ],
  ],
  listConfig: [
    {label: '账户余额', key: 'balance'},
    {label: '今日消耗', key: 'today_sell_cost'},
    {label: '- 直播（PC）', key: 'today_sell_live_cost'},
    {label: '- 短视频（PC）', key: 'today_sell_short_video_cost'},
    {label: '- 小店', key: 'today_sell_xiaodian_cost'},
    {
      label: '日环比',
      key: 'cost_ratio',
      showRatio: false,
      render: (ratio, {sell_cost_diff}) => (
        <RatioValue value={ratio} moneyValue={sell_cost_diff} style={styles.ratio} />
      ),
    },
  ],
};

const styles = StyleSheet.create({ratio: {flex: 1, justifyContent: 'flex-end'}});

const plain: AccountDetailConfig = {showHeader: false, showFilter: false, headerConfig: [], listConfig: []};

const DETAILS_CONFIG_MAP: Readonly<Record<number, AccountDetailConfig>> = {
  [BIZ_LINE_MAP.ad]: ad,
  [BIZ_LINE_MAP.corrib]: corrib,
  [BIZ_LINE_MAP.merrin]: merrin,
};

/** Business lines without an entry show plain accounts. */
export const detailConfigOf = (bizLine: number | undefined): AccountDetailConfig =>
  (bizLine !== undefined && DETAILS_CONFIG_MAP[bizLine]) || plain;
