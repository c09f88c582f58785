import type {CaseProps} from '../../../tools/gallery/case';
import {AccountCard} from './AccountCard';
import {CardState} from './CardState';
import type {DataRowConfig} from './DataRows';
import {OptionSelect} from './OptionSelect';
import {RatioValue} from './RatioValue';

const account = {
  account_id: 70001,
  account_name: '晨光美妆',
  account_status_name: '资质待更新',
  create_time: '2024-05-15 09:00:00',
  balance: 374_000,
  today_sell_cost: 1_200_000,
  cost_ratio: 20,
  yesterday_sell_cost: 0,
  sell_cost_diff: -200_000,
};
const rows: readonly DataRowConfig[] = [
  {key: 'balance', label: '账户余额'},
  {key: 'today_sell_cost', label: '今日消耗', ratioKey: 'cost_ratio'},
  {showDivider: true},
  {key: 'yesterday_sell_cost', label: '昨日消耗'},
  {
    key: 'cost_ratio',
    label: '日环比',
    showRatio: false,
    render: (_ratio, {sell_cost_diff}) => (
      <RatioValue value={-16.667} moneyValue={sell_cost_diff} style={{flex: 1, justifyContent: 'flex-end'}} />
    ),
  },
];

export const accountCards = () => (
  <>
    <AccountCard data={account} listConfig={rows} />
    <AccountCard
      data={{account_id: '1770000000000000001', account_name: '渠道客户名称很长很长很长很长很长很长的主账户'}}
      listConfig={rows.slice(0, 2)}
    />
  </>
);

export const optionSelect = ({log}: CaseProps) => (
  <OptionSelect
    options={[
      {label: '全部账户', value: false},
      {label: '活跃账户', value: true},
    ]}
    defaultValue
    onChange={value => log('onChange', value)}
  />
);

export const cardStates = ({log}: CaseProps) => (
  <>
    <CardState isLoading />
    <CardState isEmpty emptyText="暂无合同" />
    <CardState hasFailed onRetry={() => log('onRetry')} />
    <CardState type="table" isEmpty />
  </>
);
