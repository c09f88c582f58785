import {isFromNothing} from '@library/shared/format';
import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {ManagementMetric, SubMetric} from '../../api/management';
import {splitNumUnit} from '../../kit';
import {collectIndexPress} from './events';
import {DisplayPattern, getFormatter} from './formats';
import {INDEX_DETAIL_URL, jumpToWebView} from './metricPages';
import {SignedValueText} from './SignedValueText';

export type MetricCardProps = {
  data: ManagementMetric;
  freq: number | string | undefined;
  /** Set for metrics of a department. */
  depId?: number | string | undefined;
};

const MISSING = '--';

function SubValue({display_pattern_code: code, value}: SubMetric) {
  const looks = useTheme(cardLooks);
  const format = getFormatter(code);
  if (typeof value !== 'number') return <Text style={looks.value}>{MISSING}</Text>;
  if (code !== DisplayPattern.change || isFromNothing(value))
    return <Text style={looks.value}>{format(value)}</Text>;
  return <SignedValueText showSign value={value} formatter={format} style={looks.value} />;
}

/** One metric of the board with its parts; a press opens its details. */
export function MetricCard({data, freq, depId}: MetricCardProps) {
  const looks = useTheme(cardLooks);
  const [main, ...others] = data.sub_metric_infos ?? [];
  const [figure, unit] =
    typeof main?.value === 'number'
      ? splitNumUnit(main.value, value => getFormatter(main.display_pattern_code)(Number(value)))
      : [MISSING, ''];
  const open = () => {
    void collectIndexPress({indexId: data.metric_id});
    jumpToWebView(INDEX_DETAIL_URL, {freq, depId, metricId: data.metric_id});
  };
  return (
    <Pressable accessibilityRole="button" style={looks.card} onPress={open}>
      <View style={looks.head}>
        <Text numberOfLines={1} style={looks.name}>
          {data.metric_name}
        </Text>
        {!!data.tag && <Text style={looks.tag}>{data.tag}</Text>}
      </View>
      <Text numberOfLines={1} style={looks.figure}>
        {figure}
        <Text style={looks.unit}>{unit}</Text>
      </Text>
      {others.map((sub, at) => (
        <View key={sub.name ?? at} style={looks.row}>
          <Text numberOfLines={1} style={looks.label}>
            {sub.name}
          </Text>
          <SubValue {...sub} />
        </View>
      ))}
    </Pressable>
  );
}

const cardLooks = (theme: Theme) =>
  StyleSheet.create({
    card: {flex: 1, gap: 4, padding: 12, borderRadius: 8, backgroundColor: theme.grey_1},
    head: {flexDirection: 'row', alignItems: 'center', gap: 4},
    name: {flexShrink: 1, fontSize: 13, color: theme.color_text_content},
    tag: {
      paddingHorizontal: 4,
      borderRadius: 3,
      fontSize: 10,
      lineHeight: 16,
      color: theme.color_brand_primary,
      backgroundColor: theme.primary_1,
    },
    figure: {
      marginBottom: 2,
      fontSize: 20,
      lineHeight: 28,
      fontWeight: theme.font_weight_semibold,
      color: theme.color_text_title,
    },
    unit: {fontSize: 12, fontWeight: theme.font_weight_regular},
    row: {flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8},
    label: {flexShrink: 1, fontSize: 12, color: theme.color_text_placeholder},
    value: {fontSize: 12, color: theme.color_text_title},
  });
