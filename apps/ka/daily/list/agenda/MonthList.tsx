import {memo} from 'react';
import {StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {FixedRows, startOfMonth} from 'vantel/inner';
import {monthFromNow, shownDay, weeksOf} from './days';
import {type DayProps, Week} from './Week';

const MONTH_HEIGHT = 360;
const PAST_MONTHS = 50;
const FUTURE_MONTHS = 1;
const MONTHS = '一月 二月 三月 四月 五月 六月 七月 八月 九月 十月 十一月 十二月'.split(' ');

/** The months around today, one below the other, beginning with that of the selected day. */
export function MonthList(days: DayProps) {
  const first = monthFromNow(-PAST_MONTHS);
  const shown = shownDay(days.selected);
  const startAt = (shown.getFullYear() - first.getFullYear()) * 12 + shown.getMonth() - first.getMonth();
  return (
    <FixedRows count={PAST_MONTHS + 1 + FUTURE_MONTHS} rowHeight={MONTH_HEIGHT} startAt={startAt} spare={3}>
      {(from, to) =>
        Array.from({length: to - from}, (_, at) => {
          const month = startOfMonth(first, from + at);
          return <Month key={month.getTime()} time={month.getTime()} {...days} />;
        })
      }
    </FixedRows>
  );
}

const Month = memo(({time, ...days}: DayProps & {time: number}) => {
  const looks = useTheme(monthLooks);
  const month = new Date(time);
  return (
    <View style={looks.month}>
      <Text style={looks.title}>{`${MONTHS[month.getMonth()]} ${month.getFullYear()}`}</Text>
      {weeksOf(month).map((week, at) => (
        <Week key={at} days={week} {...days} />
      ))}
    </View>
  );
});

const monthLooks = (theme: Theme) =>
  StyleSheet.create({
    month: {height: MONTH_HEIGHT},
    title: {
      paddingVertical: theme.padding_md,
      textAlign: 'center',
      color: theme.color_text_title,
      fontSize: theme.font_size_h3,
      lineHeight: theme.line_height_h3,
      fontWeight: theme.font_weight_medium,
    },
  });
