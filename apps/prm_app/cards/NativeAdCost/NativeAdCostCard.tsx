import {
  adTaskTypes,
  channelMetricsApi,
  type NativeAdCost,
  type NativeAdQuery,
  readNativeAdFilters,
} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {CostSummary} from '../../components/card/CostSummary';
import {DetailButton} from '../../components/card/DetailButton';
import {MoneyText} from '../../components/card/MoneyText';
import {RatioText} from '../../components/card/RatioText';
import {useCardRequest} from '../../components/card/useCardRequest';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byDay, type DaySeries, shareLine, sharesByDay} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {NativeAdBenchmarkEntry} from './NativeAdBenchmark';
import {settings} from '../../settings';

const card = {cardName: '竞价原生广告', cardCode: settings.channelCards.nativeAdCost};
const [costColor, rateColor] = LESS_COLOR_LIST;

const seriesOf = ({performanceList: days}: NativeAdCost): DaySeries[] => [
  {key: 'cost', name: '原生消耗', color: costColor, kind: 'bar', values: byDay(days, 'nativeCost')},
  shareLine('原生消耗渗透', rateColor, sharesByDay(days, 'nativeCostRate')),
];

function NativeAdCosts({query}: {query: NativeAdQuery}) {
  const {data, ...state} = useCardRequest(channelMetricsApi.getPerformanceOriginAd, query);
  return (
    <CardState {...state}>
      <CostSummary
        total={data?.nativeCost}
        figures={[
          {
            title: '昨日消耗',
            icon: 'time',
            content: <MoneyText isColored value={data?.yesterdayNativeCost} />,
          },
          {
            title: '昨日环比',
            icon: 'up-down-select',
            content: <RatioText value={data?.yesterdayNativeCostQoq} />,
          },
        ]}
      />
      <DayChart series={data && seriesOf(data)} />
    </CardState>
  );
}

/** The costs of native ads, their part of all costs, and their trend beside that of other departments. */
export const NativeAdCostCard = ({departmentList}: ChannelCardProps) => (
  <CostCardFrame
    name={card.cardName}
    code={card.cardCode}
    departmentList={departmentList}
    storageKey="prm_app_NATIVE_AD_COST"
    readFilters={readNativeAdFilters}
    tabs={{field: 'taskType', data: adTaskTypes}}
    renderDetail={params => <DetailButton routeName="AdvertisingCostDetail" params={params} />}
  >
    {(filters, scope) => {
      const query = {...scope, ...filters};
      return (
        <>
          <NativeAdCosts query={query} />
          <NativeAdBenchmarkEntry query={query} departmentList={departmentList} place={card} />
        </>
      );
    }}
  </CostCardFrame>
);
