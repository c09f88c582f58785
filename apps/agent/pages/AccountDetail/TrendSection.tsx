import type {Id} from '@library/core/id';
import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {call} from '@library/shared/http';
import {LoadState} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
import {Placeholder, type Theme, useTheme, View} from 'vantel';
import {accountApis} from '../../api/accounts';
import {LineChart} from '../../chart/LineChart';
import {formatTrendData, type TrendSeries} from '../../chart/trend';
import {isHourData, type PeriodName} from '../../filters/periods';
import {requestFields} from '../../filters/request';
import type {AccountTrend} from './trends';

const {accountDetailMetricDailyTrend: hourTrend, accountDetailMetricTrend: dayTrend} = accountApis;

export type TrendSectionProps = {
  advId: Id;
  trend: AccountTrend;
  period: PeriodName;
  /** Another value loads the same trend again. */
  refresh: number;
};

const NO_POINTS: TrendSeries = {xAxis: [], seriesData: []};

/** The trend of one of the account's figures, by the hours of a day or by the days of a period. */
export function TrendSection({advId, trend, period, refresh}: TrendSectionProps) {
  const {metric, label, unit} = trend;
  const looks = useTheme(sectionLooks);
  const {data, isLoading, state} = useRequest({
    request: async () => {
      const fields = requestFields({advId, metric, date: period}, {datesToday: true});
      return formatTrendData(await call(isHourData(period) ? hourTrend : dayTrend, fields));
    },
    defaultData: NO_POINTS,
    trigger: [advId, metric, period, useToday()],
    refresh,
  });
  const isEmpty = !isLoading && data.seriesData.every(value => value === null);
  return (
    <View style={looks.section}>
      <LoadState isSmall {...state} isLoading={false} style={looks.place}>
        {isEmpty ? (
          <Placeholder
            title={null}
            description="暂无数据"
            style={[looks.place, looks.empty]}
            customerStyle={{imageStyle: looks.picture}}
          />
        ) : (
          <LineChart loading={isLoading} label={label} unit={unit} data={data} />
        )}
      </LoadState>
    </View>
  );
}

const sectionLooks = (theme: Theme) =>
  StyleSheet.create({
    section: {
      minHeight: 155 + theme.padding_md,
      paddingTop: theme.padding_md,
      borderTopWidth: 1,
      borderColor: theme.color_divider_line,
    },
    place: {height: 155},
    empty: {
      flexGrow: 0,
      flexBasis: 'auto',
      borderRadius: theme.border_radius_xs,
      backgroundColor: theme.color_bg_base,
    },
    picture: {width: 130, height: 70, marginBottom: theme.padding_xs},
  });
