/*
 * Shows the total of brand costs, its change, and a stacked chart by product. CostCardFrame
 * supplies the stored period and the scope, which are merged into one query. A single answer feeds
 * both the summary and the chart, so they can't come from different moments.
 */
import {
  type BrandProductCost,
  brandProducts,
  channelMetricsApi,
  type PeriodQuery,
  readPeriod,
} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {CostSummary} from '../../components/card/CostSummary';
import {DetailButton} from '../../components/card/DetailButton';
import {RatioText} from '../../components/card/RatioText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {colorAt} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';

/**
 * A product's key does double duty: it names the series and is the field read from each day. A
 * product added to brandProducts gets its own area here, provided the days have a field of that
 * key. Colours go by position, so reordering the products recolours them.
 */
const seriesOf = ({trendVOList}: BrandProductCost): DaySeries[] =>
  brandProducts.map(({key, name}, at) => ({
    key,
    name,
    color: colorAt(at),
    kind: 'area',
    values: byDay(trendVOList, key),
  }));

function BrandProductCosts({query}: {query: PeriodQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getBrandProductCost, query);
  // The areas are stacked: products at 3 and 5 reach a height of 8 together.
  return (
    <CardState {...state}>
      <CostSummary
        total={data?.brandTotalCost}
        figures={[{title: '消耗环比', content: <RatioText value={data?.brandTotalCostQoq} />}]}
      />
      <DayChart isStacked margins={[8, 60, 8, 60]} series={data && seriesOf(data)} />
    </CardState>
  );
}

/** The costs of brand advertising, day by day and by product. */
export const BrandProductCostCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name="品牌产品消耗"
    code="brand_product_cost"
    departmentList={departmentList}
    storageKey="prm_app_brand_product_cost"
    readFilters={readPeriod}
    renderDetail={params => <DetailButton routeName="BrandProductCostDetail" params={params} />}
  >
    {(filters, scope) => <BrandProductCosts query={{...scope, ...filters}} />}
  </CostCardFrame>
);
