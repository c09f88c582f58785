import {channelMetricsApi, type PeriodQuery} from '../../api';
import {BenchmarkChart} from '../../components/benchmark/BenchmarkChart';
import {ComparedCostFrame, type CostView} from '../../components/benchmark/ComparedCostFrame';
import {useBenchmark} from '../../components/benchmark/useBenchmark';
import {DetailButton} from '../../components/card/DetailButton';
import {useCardRequest} from '../../components/card/useCardRequest';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {ProductCostSummary} from './ProductCostSummary';
import {ProductCostTable} from './ProductCostTable';

const card = {cardName: '业绩消耗总览', cardCode: 'product_cost'};

const tips = [
  {
    title: '口径',
    list: [
      '消耗：筛选周期的业绩消耗（非扣罚）',
      '环比：筛选周期对应上个周期同时间进度的消耗环比',
      '昨日环比：昨日对比前日消耗环比',
      '日均消耗：筛选周期消耗/筛选周期天数',
      '日均环比：（筛选周期消耗/筛选周期天数）对比（上个周期整体的总消耗/上周期总天数）环比',
    ],
  },
  {
    title: '功能',
    list: [
      '支持筛选本月/本季度/近7天/近30天/近90',
      '支持跳转详情，查看负责的部门、销售、集团（仅AD和Merrin握手情况下）、代理和客户不同筛选周期的消耗情况',
      '支持按产品类型、广告类型视角查看消耗情况',
      '支持向上和同级对标功能，可进行曲线图与表格模式切换',
      '曲线图中虚线代表非本人范围内数据，仅可作为趋势参考',
      '表格仅支持向上对标，使用具体环比数值与向上部门环比值进行比较，可评估业绩波动的好坏程度',
    ],
  },
];

function Costs({query, view: {isTable, head, compared}}: {query: PeriodQuery; view: CostView}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getProductPerformance, {
    ...query,
    productCategory: 'TOTAL',
  });
  const benchmark = useBenchmark({
    ...compared,
    api: channelMetricsApi.getProductPerformanceComparison,
    fields: query,
    own: data && (data.performanceList ?? []),
  });
  return (
    <>
      <ProductCostSummary query={query} total={data} state={state} card={card} />
      {head}
      {isTable ? (
        <ProductCostTable query={query} />
      ) : (
        // The sum above tells of a failure, and offers to try again.
        !state.hasFailed && (
          <BenchmarkChart {...compared} benchmark={benchmark} height={250} state={{...state, isOld: false}} />
        )
      )}
    </>
  );
}

/** The costs of a department's customers: their sum, its parts, and their trend beside that of other departments. */
export const ProductCostCard = ({departmentList}: ChannelCardProps) => (
  <ComparedCostFrame
    place={card}
    tips={tips}
    departmentList={departmentList}
    storageKey="prm_app_PRODUCT_COST"
    renderDetail={({dept, dateDimension}) => (
      <DetailButton routeName="ProductCostDetail" params={{dept, dateDimension}} />
    )}
  >
    {(query, view) => <Costs query={query} view={view} />}
  </ComparedCostFrame>
);
