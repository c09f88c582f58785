import {StyleSheet} from 'react-native';
import {Statistic, type Theme, useTheme, View} from 'vantel';
import {type Metric, writeMetric} from '../figures';

export type MetricsProps<Row extends object> = {
  metrics: readonly Metric<Row>[];
  /** Without it the figures read "--". */
  row: Row | undefined;
  /** Large ones of a card, small ones at its foot, or boxes on a detail page. */
  look?: 'large' | 'small' | 'boxes';
  columns?: number;
};

/** Figures of a row, in columns of one width. */
export function Metrics<Row extends object>({metrics, row, look = 'large', columns = 3}: MetricsProps<Row>) {
  const looks = useTheme(metricLooks);
  return (
    <View style={looks.grid}>
      {metrics.map(metric => (
        <View key={metric.key} style={[{width: `${100 / columns}%`}, looks.cell]}>
          <View style={look === 'boxes' && looks.box}>
            <Statistic
              title={metric.label}
              value={writeMetric(metric, row)}
              valueStyle={look === 'small' ? looks.smallValue : looks.value}
              titleStyle={look === 'small' ? looks.smallTitle : looks.title}
            />
          </View>
        </View>
      ))}
    </View>
  );
}

const metricLooks = (theme: Theme) =>
  StyleSheet.create({
    grid: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      rowGap: theme.padding_sm,
      // The last column has no room on its right.
      marginRight: -theme.padding_sm,
    },
    cell: {paddingRight: theme.padding_sm},
    box: {padding: theme.padding_sm, borderRadius: theme.border_radius_xs, backgroundColor: theme.grey_1},
    value: {fontSize: 16, lineHeight: 22},
    title: {fontSize: 12, lineHeight: 16},
    smallValue: {fontSize: 12, lineHeight: 16, fontWeight: theme.font_weight_regular},
    smallTitle: {fontSize: 10, lineHeight: 14},
  });
