import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {channelMetricsApi, type DateDimension, optionOr, type PeriodQuery, readPeriod} from '../../api';
import {CardState} from '../../components/card/CardState';
import {CostCardFrame} from '../../components/card/CostCardFrame';
import {formatMoney, formatShare} from '../../components/card/figures';
import {lightBox} from '../../components/card/lightBox';
import {RatioText} from '../../components/card/RatioText';
import {useCardRequest} from '../../components/card/useCardRequest';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {SeriesTrendChart} from './SeriesTrendChart';
import {settings} from '../../settings';

const tabs = [
  {value: 'active', label: '活跃率'},
  {value: 'merrin', label: 'Merrin消耗'},
] as const;
type Tab = (typeof tabs)[number]['value'];

const {getSmbActiveCustomer, getSmbActiveCustomerTrend, getSmbEshopCost, getSmbEshopCostTrend} =
  channelMetricsApi;
const views = {
  active: {type: 'ratio', api: getSmbActiveCustomer, trendApi: getSmbActiveCustomerTrend},
  merrin: {type: 'money', api: getSmbEshopCost, trendApi: getSmbEshopCostTrend},
} as const;

function Sum({tab, query}: {tab: Tab; query: PeriodQuery}) {
  const looks = useTheme(sumLooks);
  const {type, api} = views[tab];
  const {data, ...state} = useCardRequest(api, query);
  const {value, unit} =
    type === 'money' ? formatMoney(data?.value) : {value: formatShare(data?.value), unit: ''};
  return (
    <CardState {...state}>
      <View style={looks.box}>
        <Text style={looks.label}>{tabs.find(one => one.value === tab)?.label}</Text>
        <View style={looks.line}>
          <Text style={looks.amount}>{value}</Text>
          <Text style={looks.unit}>{unit}</Text>
          <Text style={looks.compared}>环比</Text>
          <RatioText value={data?.ratio} />
        </View>
      </View>
    </CardState>
  );
}

function Trend({tab, query}: {tab: Tab; query: PeriodQuery}) {
  const {type, trendApi} = views[tab];
  const {data, ...state} = useCardRequest(trendApi, query);
  return (
    <CardState {...state}>
      <SeriesTrendChart type={type} data={data} />
    </CardState>
  );
}

/** The number of active customers who advertise by themselves, and their costs in Merrin. */
export function SmbTrendCard({departmentList}: ChannelCardProps) {
  const looks = useTheme(sumLooks);
  return (
    <CostCardFrame<{dateDimension: DateDimension; activeTab: Tab}, Tab>
      name="自助客户趋势"
      code={settings.channelCards.smbTrend}
      departmentList={departmentList}
      storageKey="prm_app_smb_trend"
      readFilters={stored => ({
        ...readPeriod(stored),
        activeTab: optionOr<Tab>(tabs, stored.activeTab, 'active'),
      })}
      tabs={{field: 'activeTab', data: tabs}}
    >
      {({activeTab, dateDimension}, scope) => (
        <View key={activeTab} style={looks.body}>
          <Sum tab={activeTab} query={{...scope, dateDimension}} />
          <Text style={looks.title}>波动趋势</Text>
          <Trend tab={activeTab} query={{...scope, dateDimension}} />
        </View>
      )}
    </CostCardFrame>
  );
}

const sumLooks = (theme: Theme) => {
  const small = fonts.h7;
  return StyleSheet.create({
    body: {gap: 12},
    box: {padding: 12, gap: 4, ...lightBox},
    line: {flexDirection: 'row', alignItems: 'baseline', gap: 4},
    label: {...small, color: theme.grey_10},
    amount: {fontSize: 24, lineHeight: 32, fontWeight: 'bold', color: theme.grey_11},
    unit: {...small, color: theme.grey_11},
    compared: {...small, marginLeft: 'auto', color: theme.color_text_placeholder},
    title: {fontSize: 13, fontWeight: theme.font_weight_medium, color: theme.grey_11},
  });
};
