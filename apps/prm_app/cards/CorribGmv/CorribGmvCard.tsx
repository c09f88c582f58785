/*
 * Shows today's GMV so far, its change against yesterday and a chart by hour. RealtimeCard gets
 * the request and the detail page, and calls the function below with the data, a note and the
 * remaining state. Figures and chart read the same answer, so they belong to the same moment. The
 * styles are built from the theme.
 */
import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {channelMetricsApi, type CorribGmv} from '../../api';
import {CardState} from '../../components/card/CardState';
import {formatMoney} from '../../components/card/figures';
import {lightBox} from '../../components/card/lightBox';
import {RatioText} from '../../components/card/RatioText';
import {RealtimeCard} from '../../components/card/RealtimeCard';
import {TipDialog} from '../../components/card/TipDialog';
import {LESS_COLOR_LIST} from '../../components/charts/colors';
import {DayChart} from '../../components/charts/DayChart';
import {byHour, type DaySeries} from '../../components/charts/daySeries';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';

const tips = [
  {
    title: '口径',
    list: [
      '今日实时GMV：Corrib今日0点起累计到此时此刻GMV汇总，数据实时性：分钟级',
      '昨日环比：昨日0点累计到此刻GMV环比',
      '昨日差值：昨日此时差值',
    ],
  },
  {title: '功能', list: ['支持点击详情跳转下钻页面，按部门、销售、集团、代理、客户维度看实时消耗']},
];

/**
 * Turns the hourly list into the one series of the chart. It is called only when there is data.
 */
const hoursOf = ({performanceList}: CorribGmv): DaySeries => ({
  key: 'GMV',
  name: 'GMV',
  kind: 'area',
  color: LESS_COLOR_LIST[0],
  values: byHour(performanceList),
});

/** Today's GMV so far, and each of its hours. */
export function CorribGmvCard({departmentList}: ChannelCardProps) {
  // The styles come from the theme through cardLooks, which is declared further down; that works
  // because the component runs after the module has loaded.
  const looks = useTheme(cardLooks);
  return (
    <RealtimeCard
      name="Corrib实时GMV"
      code="corrib_gmv"
      tips={tips}
      departmentList={departmentList}
      api={channelMetricsApi.getCorribGmv}
      detailPage="CorribGmvDetail"
    >
      {({data, note, ...state}) => {
        // Value and unit come apart so that the number can be set larger than its unit: 609,180
        // gives 60.92 as the value. Before an answer the amount passed in is undefined.
        const gmv = formatMoney(data?.realtimeGmvCost);
        // The note goes into the dialog beside the label, apart from the card's own tips. What is
        // left after taking out data and note goes to CardState.
        return (
          <CardState {...state}>
            <View style={looks.sum}>
              <View style={looks.name}>
                <Text style={looks.label}>GMV</Text>
                <TipDialog content={[{list: [note]}]} />
              </View>
              <View style={looks.line}>
                <Text style={looks.amount}>{gmv.value}</Text>
                <Text style={looks.unit}>{gmv.unit}</Text>
                <Text style={looks.compared}>环比昨日此时</Text>
                <RatioText value={data?.realtimeGmvQoq} />
              </View>
            </View>
            <Text style={looks.title}>GMV小时级波动图</Text>
            <DayChart height={200} hasLegend={false} series={data && [hoursOf(data)]} />
          </CardState>
        );
      }}
    </RealtimeCard>
  );
}

const cardLooks = (theme: Theme) => {
  // Spread first in each style that uses it, so the colours set after it hold. In sum it is the
  // other way round: lightBox comes last and would win over padding or gap if it had them.
  const small = fonts.h7;
  return StyleSheet.create({
    sum: {padding: 12, gap: 4, ...lightBox},
    name: {flexDirection: 'row', alignItems: 'center', gap: 4},
    line: {flexDirection: 'row', alignItems: 'baseline', gap: 4},
    label: {...small, color: theme.grey_10},
    amount: {fontSize: 24, lineHeight: 32, fontWeight: 'bold', color: theme.grey_11},
    unit: {...small, color: theme.grey_11},
    compared: {...small, marginLeft: 'auto', color: theme.color_text_placeholder},
    title: {fontSize: 13, fontWeight: theme.font_weight_medium, color: theme.grey_11},
  });
};
