import {Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {isoDay} from 'vantel/inner';
import {type MarkedDates, today} from './days';

export type DayProps = {
  /** "2024-05-14"; empty as long as the day isn't known: then the days are those around today. */
  selected: string;
  markedDates: MarkedDates;
  onDayPress: (day: string) => void;
};

/** Seven days in a row, or fewer at the ends of a month. Days to come can't be picked. */
export function Week({days, ...shared}: DayProps & {days: readonly (Date | undefined)[]}) {
  return (
    <View style={styles.week}>
      {days.map((date, at) =>
        date ? <Day key={at} date={date} {...shared} /> : <View key={at} style={styles.day} />,
      )}
    </View>
  );
}

function Day({date, selected, markedDates, onDayPress}: DayProps & {date: Date}) {
  const looks = useTheme(dayLooks);
  const day = isoDay(date);
  const isSelected = day === selected;
  const isToCome = day > today();
  const mark = markedDates[day];
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={day}
      aria-pressed={isSelected}
      disabled={isToCome}
      style={styles.day}
      onPress={() => onDayPress(day)}
    >
      <View style={[looks.circle, isSelected && looks.selected]}>
        <Text
          style={[
            looks.number,
            day === today() && looks.today,
            isToCome && looks.toCome,
            isSelected && looks.selectedNumber,
          ]}
        >
          {date.getDate()}
        </Text>
      </View>
      {mark?.marked && (
        <View style={[looks.dot, mark.dotColor !== undefined && {backgroundColor: mark.dotColor}]} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  week: {flexDirection: 'row', height: 44},
  day: {flex: 1, alignItems: 'center'},
});

const dayLooks = (theme: Theme) =>
  StyleSheet.create({
    circle: {width: 34, height: 34, borderRadius: 17, alignItems: 'center', justifyContent: 'center'},
    selected: {backgroundColor: theme.color_brand_primary},
    number: {color: theme.color_text_title, fontSize: theme.font_size_h3},
    today: {color: theme.color_brand_primary},
    toCome: {color: theme.color_text_disabled},
    selectedNumber: {color: theme.color_text_white},
    dot: {width: 5, height: 5, marginTop: 1, borderRadius: 3, backgroundColor: theme.color_brand_primary},
  });
