import {writePercent} from '@library/shared/format';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {fonts, Icon, Text, type Theme, useTheme, View} from '@norrvik-tesk/vantel';
import {getTimeProgress, paceOf, type TaskPeriod} from './timeProgress';

export type TaskPaceProps = {
  period: TaskPeriod;
  /** The part of the task that is done: 0.5 is half of it. */
  ratio: number | null | undefined;
  verdictStyle?: StyleProp<ViewStyle>;
};

const CLOCK = 12;

const inPercent = (value: number) => writePercent(value, {tail: 'trimmed', commas: false});

/** Says whether a task is ahead of its time. */
export function TaskPace({period, ratio, verdictStyle}: TaskPaceProps) {
  const looks = useTheme(paceLooks);
  const time = getTimeProgress(period);
  const {hasTask, reached, isAhead, gap} = paceOf(ratio, time);
  return (
    <View style={looks.pace}>
      <View style={looks.track}>
        <View style={[looks.fill, {width: `${Math.min(Math.max(reached, 0), 100)}%`}]} />
        <View style={[looks.clock, {left: `${time}%`}]}>
          <Icon name="time" size={CLOCK} color={looks.figure.color} />
        </View>
      </View>
      <View style={looks.legend}>
        <View style={looks.line}>
          <View style={looks.dot} />
          <Text style={looks.label}>业绩进度:</Text>
          <Text style={looks.figure}>{hasTask ? inPercent(reached) : '-'}</Text>
        </View>
        <View style={looks.line}>
          <Icon name="time" size={CLOCK} color={looks.figure.color} />
          <Text style={looks.label}>时间进度:</Text>
          <Text style={looks.figure}>{inPercent(time)}</Text>
        </View>
      </View>
      <View style={[looks.line, looks.verdict, verdictStyle]}>
        <Icon name="tip" size={CLOCK} color={looks.label.color} />
        {hasTask ? (
          <>
            <Text style={looks.label}>{isAhead ? '业绩进度快于时间进度' : '业绩进度慢于时间进度'}</Text>
            <Text style={isAhead ? looks.ahead : looks.behind}>{inPercent(gap)}</Text>
          </>
        ) : (
          <Text style={looks.label}>业绩任务未录入</Text>
        )}
      </View>
    </View>
  );
}

const paceLooks = (theme: Theme) => {
  const text = fonts.h7;
  return StyleSheet.create({
    pace: {marginTop: 14, gap: 10},
    track: {height: 6, borderRadius: 3, backgroundColor: theme.grey_5},
    fill: {height: 6, borderRadius: 3, backgroundColor: theme.success_6},
    clock: {
      position: 'absolute',
      top: 3,
      marginTop: -CLOCK / 2,
      marginLeft: -CLOCK / 2,
      borderRadius: CLOCK / 2,
      backgroundColor: theme.white,
    },
    legend: {flexDirection: 'row', gap: 30},
    line: {flexDirection: 'row', alignItems: 'center', gap: 4},
    dot: {width: 6, height: 6, borderRadius: 3, backgroundColor: theme.success_6},
    label: {...text, color: theme.grey_9},
    figure: {...text, color: theme.grey_11},
    verdict: {paddingHorizontal: 8, paddingVertical: 5, borderRadius: 6},
    ahead: {...text, color: theme.success_6},
    behind: {...text, color: theme.danger_6},
  });
};
