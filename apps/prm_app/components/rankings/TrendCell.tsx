import {Sparkline} from '@library/shared/charts';
import {StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from '@norrvik-tesk/vantel';
import type {RankingRow} from '../../api';

const days = [
  'b7dPerformanceCost',
  'b6dPerformanceCost',
  'b5dPerformanceCost',
  'b4dPerformanceCost',
  'b3dPerformanceCost',
  'b2dPerformanceCost',
  'yesPerformanceCost',
] as const satisfies readonly (keyof RankingRow)[];

/** The trend of the last seven days, in the upper part of the cell. */
export function TrendCell({row}: {row: RankingRow}) {
  const costs = days.map(day => row[day] ?? 0);
  if (costs.every(cost => cost === 0)) return <Text style={styles.nothing}>暂无数据</Text>;
  const [least, most] = [Math.min(...costs), Math.max(...costs)];
  const step = (most - least) / 7 || 1;
  return (
    <View style={styles.chart}>
      <Sparkline
        values={costs}
        range={[least - 5 * step, most + step]}
        width={76}
        height={22}
        lineWidth={1}
        color={colors.primary_6}
        fill={[colors.primary_3, 0.2]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  chart: {pointerEvents: 'none'},
  nothing: {...fonts.h7, textAlign: 'center', color: colors.grey_8},
});
