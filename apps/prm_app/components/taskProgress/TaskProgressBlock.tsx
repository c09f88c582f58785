import {StyleSheet} from 'react-native';
import {View} from '@norrvik-tesk/vantel';
import {webStyle} from 'vantel/inner';
import type {DateDimension} from '../../api';
import {MoneyText} from '../card/MoneyText';
import {RatioText} from '../card/RatioText';
import {TaskFigures} from './TaskFigures';
import {TaskPace} from './TaskPace';
import {taskPeriodOf} from './timeProgress';

type Figure = number | null | undefined;

export type TaskProgressBlockProps = {
  dateDimension: DateDimension;
  /** The part of the task that is done: 0.5 is half of it. */
  actualRatio: Figure;
  actualCost: Figure;
  targetCost: Figure;
  /** The change against the period before. */
  momRatio: Figure;
  /** The change against the same period of last year. */
  molmRatio: Figure;
  molmLabel?: string;
  hideTargetCost?: boolean;
  hideMolmRatio?: boolean;
  hideMomRatio?: boolean;
};

/** The costs that count for a task, and whether it will be done in time. */
export function TaskProgressBlock({
  dateDimension,
  actualRatio,
  actualCost,
  targetCost,
  momRatio,
  molmRatio,
  molmLabel = '同比',
  hideTargetCost = false,
  hideMolmRatio = false,
  hideMomRatio = false,
}: TaskProgressBlockProps) {
  const lines = [
    {
      icon: 'plan',
      label: '任务值',
      content: <MoneyText isColored value={targetCost} />,
      isHidden: hideTargetCost,
    },
    {
      icon: 'up-down-select',
      label: molmLabel,
      content: <RatioText value={molmRatio} />,
      isHidden: hideMolmRatio,
    },
    {icon: 'up-down-select', label: '环比', content: <RatioText value={momRatio} />, isHidden: hideMomRatio},
  ] as const;
  return (
    <View>
      <TaskFigures title="累计消耗" cost={actualCost} lines={lines.filter(({isHidden}) => !isHidden)} />
      <TaskPace period={taskPeriodOf(dateDimension)} ratio={actualRatio} verdictStyle={styles.verdict} />
    </View>
  );
}

const styles = StyleSheet.create({
  verdict: webStyle({backgroundImage: 'linear-gradient(to right, #F9F8FF, rgba(249, 246, 255, 0.1))'}),
});
