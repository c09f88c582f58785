import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Text, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';
import type {ForewarningMetric, SubMetric} from '../../api/management';
import {CardIcon} from '../../kit';
import {collectForewarningPress} from './events';
import {getFormatter} from './formats';
import {INDEX_DETAIL_URL, jumpToWebView} from './metricPages';
import {useManagementVeskEvent} from './useManagementVeskEvent';

export type ForewarningBarProps = {
  metrics?: readonly ForewarningMetric[];
  /** The id of the board's period. */
  freq: number | string | undefined;
  depId: number | string | undefined;
  isHomePage: boolean;
};

const write = ({display_pattern_code, value}: SubMetric = {}) =>
  getFormatter(display_pattern_code)(value ?? 0);

/** The metrics with a warning today. */
export function ForewarningBar({metrics = [], freq, depId, isHomePage}: ForewarningBarProps) {
  const looks = useTheme(barLooks);
  const seen = useManagementVeskEvent({
    visibleInHomePage: isHomePage && metrics.length > 0,
    func_type: '预警栏曝光',
    ce_type: '预警栏曝光时长',
  });
  if (metrics.length === 0) return null;

  const open = (metricId: number | string) => {
    jumpToWebView(INDEX_DETAIL_URL, {freq, depId, metricId});
    void collectForewarningPress({indexId: metricId});
  };
  return (
    <View ref={seen} testID="指标预警" style={looks.bar}>
      <View style={looks.head}>
        <CardIcon name="bell" />
        <Text style={looks.title}>指标预警</Text>
      </View>
      {metrics.map(({metric_id, metric_name, forewarning_tip, sub_metric_infos}, at) => (
        <Pressable
          key={metric_id}
          accessibilityRole="button"
          style={looks.row}
          onPress={() => open(metric_id)}
        >
          <Text style={looks.text}>{at + 1}</Text>
          <Text style={[looks.text, looks.tip]}>
            <Text style={looks.name}>{`${metric_name}-`}</Text>
            {forewarning_tip}
          </Text>
          <Text style={looks.text}>{`${write(sub_metric_infos?.[0])}(${write(sub_metric_infos?.[1])})`}</Text>
          <Icon name="right" size={12} color={colors.white} />
        </Pressable>
      ))}
    </View>
  );
}

const barLooks = (theme: Theme) =>
  StyleSheet.create({
    bar: webStyle({
      gap: 8,
      marginTop: 12,
      padding: 12,
      borderRadius: 8,
      backgroundImage: 'linear-gradient(98deg, #F44F52 0%, rgba(244, 79, 82, 0.80) 50%)',
    }),
    head: {flexDirection: 'row', alignItems: 'center', gap: 4},
    title: {fontSize: 14, fontWeight: theme.font_weight_semibold, color: theme.white},
    row: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24},
    text: {fontSize: 13, lineHeight: 18, color: theme.white},
    tip: {flex: 1},
    name: {fontWeight: theme.font_weight_medium, color: theme.white},
  });
