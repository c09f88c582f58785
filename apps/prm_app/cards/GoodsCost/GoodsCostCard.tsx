import {campaignTypes, channelMetricsApi, type GoodsFilters, readGoodsFilters, type Scope} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {DetailButton} from '../../components/card/DetailButton';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries, sharesByDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {settings} from '../../settings';

function GoodsChart({fields}: {fields: Scope & GoodsFilters}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getGoodsPerformance, fields);
  const days = data?.performanceList;
  const isSearch = fields.campaignType === 'SEARCH';
  const series: DaySeries[] = [
    {
      key: 'cost',
      name: '商品卡消耗',
      color: LESS_COLOR_LIST[0],
      values: byDay(days, 'productCardCost'),
      kind: 'bar',
    },
    {
      key: isSearch ? 'rate' : 'customerNumber',
      name: isSearch ? '商品卡客户渗透率' : '客户数量',
      color: LESS_COLOR_LIST[1],
      values: isSearch ? sharesByDay(days, 'productCardCustomerRate') : byDay(days, 'productCardCustomerCnt'),
      isDashed: true,
      isRight: true,
    },
  ];
  return (
    <CardState {...state}>
      <DayChart
        series={data && series}
        unitRight={isSearch ? 'percent' : 'count'}
        stack={['cost', 'customerNumber']}
      />
    </CardState>
  );
}

/** The costs of goods cards day by day, and the number of customers who use them. */
export const GoodsCostCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name="商品卡"
    code={settings.channelCards.goodsCost}
    departmentList={departmentList}
    storageKey="prm_app_GOODS_COST"
    readFilters={readGoodsFilters}
    tabs={{field: 'campaignType', data: campaignTypes}}
    renderDetail={params => <DetailButton routeName="GoodsCostDetail" params={params} />}
  >
    {(filters, scope) => <GoodsChart fields={{...scope, ...filters}} />}
  </CostCardFrame>
);
