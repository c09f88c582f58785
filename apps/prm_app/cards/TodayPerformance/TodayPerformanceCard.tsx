import {StyleSheet} from 'react-native';
import {fonts, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {type BusinessCost, channelMetricsApi} from '../../api';
import {CardState, RetryLine} from '../../components/card/CardState';
import {formatMoney, writeMoney} from '../../components/card/figures';
import {RatioText} from '../../components/card/RatioText';
import {RealtimeCard} from '../../components/card/RealtimeCard';
import {TipDialog} from '../../components/card/TipDialog';
import type {ChannelCardProps} from '../../components/home/LazyCardLoader';
import {TodayPerformanceTrendChart} from './TodayPerformanceTrendChart';

const tips = [
  {
    title: '口径',
    list: [
      '今日实时消耗：AD+Merrin+Lodrin今日0点起累计到此时的实时消耗汇总，数据实时性：分钟级',
      '昨日环比：昨日0点累计到此时与今日环比',
      '昨日差值：昨日0点累计到此时与今日差值',
    ],
  },
  {title: '功能', list: ['支持点击详情跳转下钻页面，按部门、销售、集团、代理、客户维度看实时消耗']},
];

function BusinessLine({line, note}: {line: BusinessCost; note: string}) {
  const looks = useTheme(cardLooks);
  return (
    <View style={looks.business}>
      <View style={looks.line}>
        <Text style={looks.name} numberOfLines={1}>
          {line.bizLineName || '-'}
        </Text>
        <TipDialog content={[{list: [note]}]} />
      </View>
      <Text style={looks.cost}>{writeMoney(line.realtimeCost)}</Text>
      <View style={[looks.line, looks.compare]}>
        <Text style={looks.faint}>昨日环比</Text>
        <RatioText value={line.yesterdayQoq} style={looks.ratio} />
      </View>
    </View>
  );
}

/** Today's costs so far, in all, by business line and by the hour. */
export function TodayPerformanceCard({departmentList}: ChannelCardProps) {
  const looks = useTheme(cardLooks);
  return (
    <RealtimeCard
      name="今日实时消耗"
      code="today_performance"
      tips={tips}
      departmentList={departmentList}
      api={channelMetricsApi.getTodayPerformance}
      detailPage="TodayPerformanceDetail"
    >
      {({data, note, ...state}) => {
        const total = formatMoney(data?.realtimeCost);
        return (
          <>
            <CardState {...state} hasFailed={false}>
              <View style={looks.total}>
                <Text style={looks.amount}>{total.value}</Text>
                <Text style={looks.unit}>{total.unit}</Text>
                <Text style={looks.compared}>环比昨日此时</Text>
                <RatioText value={data?.yesterdayQoq} />
              </View>
              <RetryLine {...state} />
              {data?.bizPerformanceVOList && (
                <View style={looks.panel}>
                  {data.bizPerformanceVOList.map((line, at) => (
                    <BusinessLine key={at} line={line} note={note} />
                  ))}
                </View>
              )}
            </CardState>
            <Text style={looks.title}>消耗小时级波动图</Text>
            <TodayPerformanceTrendChart departmentList={departmentList} />
          </>
        );
      }}
    </RealtimeCard>
  );
}

const cardLooks = (theme: Theme) => {
  const bold = {fontWeight: 'bold', color: theme.grey_11} as const;
  return StyleSheet.create({
    total: {flexDirection: 'row', alignItems: 'baseline', gap: 2},
    amount: {...bold, fontSize: 22, lineHeight: 30},
    unit: {...bold, ...fonts.h6},
    compared: {
      marginLeft: 'auto',
      marginRight: 4,
      ...fonts.h7,
      color: theme.color_text_placeholder,
    },
    panel: {
      flexDirection: 'row',
      minHeight: 24,
      paddingVertical: 12,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.grey_5,
      borderRadius: theme.border_radius_sm,
    },
    business: {flex: 1, gap: 4, paddingHorizontal: 10},
    line: {flexDirection: 'row', alignItems: 'center', gap: 4},
    // On a narrow phone they stand below each other.
    compare: {flexWrap: 'wrap', rowGap: 0},
    name: {flexShrink: 1, ...fonts.h7, fontWeight: 'bold', color: theme.grey_10},
    cost: {...bold, ...fonts.h5},
    faint: {fontSize: 10, lineHeight: 14, color: theme.color_text_placeholder},
    ratio: {fontSize: 10, lineHeight: 14},
    title: {marginTop: 12, marginBottom: 8, ...fonts.h5, color: theme.grey_11},
  });
};
