import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import type {PerformanceProgress} from '../../api/performance';
import {
  formatMoneyForAllFixed2,
  formatPercentWithSign,
  type Help,
  QuestionMark,
  SignedNumberText,
  TimeProgressBar,
} from '../../kit';

const BAR_WIDTH = 195;
const barColors = {none: 'rgba(0, 0, 0, 0.06)', ahead: '#14A658', behind: '#E34949'};

export type PerformanceProgressItemProps = {name: string; data: PerformanceProgress; tip?: Help};

/** The progress towards a target, and whether it is ahead of the time that has passed. */
export function PerformanceProgressItem({name, data, tip}: PerformanceProgressItemProps) {
  const looks = useTheme(itemLooks);
  const {
    perf_cost: cost,
    target_cost: target,
    cost_progress: progress,
    time_progress: time = 0,
    time_progress_diff: ahead,
  } = data;
  const hasTarget = Boolean(target);
  const pace = (progress ?? 0) >= time ? barColors.ahead : barColors.behind;
  return (
    <View style={looks.item}>
      <View style={looks.line}>
        <QuestionMark type="underline" helpInfo={tip} disabled={!tip}>
          <Text style={looks.name}>{name}</Text>
        </QuestionMark>
        <Text style={looks.amount}>{cost === undefined ? '--' : formatMoneyForAllFixed2(cost)}</Text>
        <Text style={looks.target}>
          {'目标业绩 '}
          <Text style={looks.figure}>{target ? formatMoneyForAllFixed2(target) : '未录入'}</Text>
        </Text>
      </View>
      <View style={looks.line}>
        <TimeProgressBar
          progressWidth={BAR_WIDTH}
          progressBarStyle={looks.bar}
          config={[
            hasTarget
              ? {progress: Math.min((progress ?? 0) / 100, 1), color: pace}
              : {progress: 1, color: barColors.none},
          ]}
          showTimeIcon={hasTarget}
          timeProgress={`${time}%`}
        />
        <View style={looks.figures}>
          <Text style={looks.label}>
            {'业绩进度 '}
            <Text style={looks.figure}>
              {hasTarget && progress !== undefined ? formatPercentWithSign(progress) : '--'}
            </Text>
          </Text>
          <View style={looks.line}>
            <Text style={looks.label}>较时间</Text>
            <SignedNumberText
              type="percent"
              value={hasTarget ? ahead : undefined}
              formatter={value => `${formatPercentWithSign(value).slice(0, -1)}pp`}
              showSigns
              textStyle={looks.difference}
            />
          </View>
        </View>
      </View>
    </View>
  );
}

const itemLooks = (theme: Theme) =>
  StyleSheet.create({
    item: {gap: 8, padding: 10, borderRadius: theme.border_radius_md, backgroundColor: theme.grey_1},
    line: {flexDirection: 'row', alignItems: 'center', gap: 6},
    name: {fontSize: 13, color: theme.grey_11},
    amount: {fontSize: 16, fontWeight: theme.font_weight_semibold, color: theme.grey_11},
    target: {marginLeft: 'auto', fontSize: 12, color: theme.color_text_placeholder},
    // Shrinks on narrow phones, so that the figures have room.
    bar: {flexShrink: 1},
    figures: {flexGrow: 1, alignItems: 'flex-end', gap: 2},
    label: {fontSize: 12, color: theme.color_text_placeholder},
    figure: {color: theme.grey_11},
    difference: {fontSize: 12},
  });
