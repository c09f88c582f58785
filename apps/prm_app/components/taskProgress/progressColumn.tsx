import {writePercent} from '@library/shared/format';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, fonts, type TableColumn, Text, View} from '@norrvik-tesk/vantel';
import type {DateDimension} from '../../api';
import {formatShare, percentOf} from '../card/figures';
import {getTimeProgress, taskPeriodOf} from './timeProgress';

const TRACK = 90;
/** The width of a cell, of which `TRACK` is the part that the track takes. */
const CELL = 120;
/** The room above and below a row's content. */
const PADDING = 8;
const PILL = 20;
const HEADER = 40;

const rowColors = [
  '#585788',
  '#A3A1EF',
  '#358CDC',
  '#D7965A',
  '#E95D8F',
  '#FF7171',
  '#7FDC77',
  '#49C8B9',
  '#BC75DD',
  '#9191B5',
  '#FFB053',
  '#4F39D7',
] as const;

/** A line through all rows, where their tracks reach the part of the time that has passed. */
const TimeLine = ({time, style}: {time: number; style: StyleProp<ViewStyle>}) => (
  <View style={[styles.timeLine, {left: `${(TRACK * time) / CELL}%`}, style]} />
);

/** The part of each row's task that is done, against the part of the period that has passed. */
export function progressColumn<Row extends object>(
  key: keyof Row & string,
  width: number,
  dateDimension: DateDimension,
): TableColumn<Row> {
  const time = getTimeProgress(taskPeriodOf(dateDimension));
  return {
    key,
    width,
    style: styles.cell,
    title: (
      <View>
        <TimeLine time={time} style={styles.belowPill} />
        <View style={styles.pill}>
          <Text style={styles.pillText}>{`时间进度${writePercent(time, {tail: 'trimmed'})}`}</Text>
        </View>
      </View>
    ),
    render: (value: number | null | undefined, _row, index) => (
      <View style={styles.progress}>
        <View style={styles.track}>
          <View
            style={[
              styles.fill,
              {
                width: `${Math.min(Math.max(percentOf(value), 0), 100)}%`,
                backgroundColor: rowColors[index % rowColors.length],
              },
            ]}
          />
        </View>
        <Text style={styles.text}>{formatShare(value)}</Text>
        <TimeLine time={time} style={styles.throughRow} />
      </View>
    ),
  };
}

const styles = StyleSheet.create({
  cell: {paddingHorizontal: 0, paddingVertical: PADDING},
  pill: {
    width: TRACK,
    height: PILL,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.primary_1,
  },
  pillText: {fontSize: 10, lineHeight: 14, color: colors.primary_6},
  progress: {flexDirection: 'row', alignItems: 'center', gap: 8},
  track: {width: TRACK, height: 8, borderRadius: 11, backgroundColor: colors.grey_4},
  fill: {height: 8, borderRadius: 11},
  text: {...fonts.h7, color: colors.grey_11},
  timeLine: {
    position: 'absolute',
    borderLeftWidth: 0.5,
    borderStyle: 'dashed',
    borderColor: colors.primary_3,
  },
  belowPill: {top: PILL, bottom: -(HEADER - PILL) / 2},
  // Covers the line between the rows, too.
  throughRow: {top: -PADDING, bottom: -PADDING - 1},
});
