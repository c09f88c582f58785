import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, View} from '@norrvik-tesk/vantel';
import {MoneyText} from '../card/MoneyText';
import {RatioText} from '../card/RatioText';
import {TaskFigures} from './TaskFigures';
import {TaskPace} from './TaskPace';
import type {TaskPeriod} from './timeProgress';

type Figure = number | null | undefined;

export type TaskProgressItemProps = {
  dateDimension: TaskPeriod;
  title: string | null | undefined;
  cost: Figure;
  target: Figure;
  /** The change against the period before. */
  ringRatio: Figure;
  /** The part of the task that is done: 0.5 is half of it. */
  targetRatio: Figure;
  style?: StyleProp<ViewStyle>;
};

/** One of several tasks, in a box of its own. */
export const TaskProgressItem = ({
  dateDimension,
  title,
  cost,
  target,
  ringRatio,
  targetRatio,
  style,
}: TaskProgressItemProps) => (
  <View style={style}>
    <TaskFigures
      title={title || '-'}
      cost={cost}
      lines={[
        {icon: 'plan', label: '任务值', content: <MoneyText value={target} />},
        {icon: 'up-down-select', label: '环比', content: <RatioText value={ringRatio} />},
      ]}
    />
    <TaskPace period={dateDimension} ratio={targetRatio} verdictStyle={styles.verdict} />
  </View>
);

const styles = StyleSheet.create({verdict: {backgroundColor: colors.white}});
