import {useStoredValues} from '@library/shared/data';
import {type PeriodQuery, productApi} from '../../api/consumption';
import {readPeriod} from '../../api/options';
import {BenchmarkChart} from '../../components/benchmark/BenchmarkChart';
import {type StoredLevels, storedLevels} from '../../components/benchmark/storedLevels';
import {useBenchmark} from '../../components/benchmark/useBenchmark';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {DetailButton} from '../../components/card/DetailButton';
import {TrendHead} from '../../components/card/TrendHead';
import {useCardRequest} from '../../components/card/useCardRequest';
import type {DeptPath} from '../../components/home/departments';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import type {SupportedPerspective} from '../../components/widgets/PerspectiveSwitch';
import {ProductCostSummary} from './ProductCostSummary';
import {ProductCostTable} from './ProductCostTable';

const STORAGE_KEY = 'prm_app_PRODUCT_COST';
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

type View = StoredLevels & {perspective: SupportedPerspective};

const defaults: View = {perspective: 'chart', highLevelComparison: false, sameLevelComparison: false};

type BodyProps = {
  departmentList: DeptPath;
  fields: PeriodQuery;
  view: View;
  onView: (changes: Partial<View>) => void;
};

function Body({departmentList, fields, view, onView}: BodyProps) {
  const {data, ...state} = useCardRequest(productApi.getProductPerformance, {
    ...fields,
    productCategory: 'TOTAL',
  });
  const compared = {departmentList, ...storedLevels(view, onView)};
  const benchmark = useBenchmark({
    ...compared,
    api: productApi.getProductPerformanceComparison,
    fields,
    own: data || state.hasFailed ? (data?.performanceList ?? []) : undefined,
  });
  const isTable = view.perspective === 'table';
  return (
    <CardState {...state} hasFailed={false}>
      <ProductCostSummary query={fields} total={data} state={state} card={card} />
      <TrendHead
        value={isTable ? 'table' : 'chart'}
        onChange={perspective => onView({perspective})}
        place={card}
      />
      {isTable ? (
        <ProductCostTable query={fields} />
      ) : (
        <BenchmarkChart {...compared} benchmark={benchmark} place={card} height={250} />
      )}
    </CardState>
  );
}

/** What a department's customers spend: the sum, what it consists of, and its course beside that of others. */
export function ProductCostCard({departmentList}: ChannelCardProps) {
  // The frame keeps the period in the same record.
  const {values, change} = useStoredValues(STORAGE_KEY, defaults);
  return (
    <CostCardFrame
      name={card.cardName}
      code={card.cardCode}
      tips={tips}
      departmentList={departmentList}
      storageKey={STORAGE_KEY}
      readFilters={readPeriod}
      renderDetail={params => <DetailButton routeName="ProductCostDetail" params={params} />}
    >
      {(filters, scope) =>
        values && (
          <Body
            departmentList={departmentList}
            fields={{...scope, ...filters}}
            view={values}
            onView={change}
          />
        )
      }
    </CostCardFrame>
  );
}
