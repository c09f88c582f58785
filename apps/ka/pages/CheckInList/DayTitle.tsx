import {useToday} from '@library/core/today';
import {dayName, writeDate} from '@library/shared/dates';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';
import {DateRangePicker} from '../../components/DateRangePicker';

/** The page's title: names its day, and lets the user choose another. */
export function DayTitle({day, onChange}: {day: Date; onChange: (day: Date) => void}) {
  const looks = useTheme(titleLooks);
  const today = useToday();
  const [isOpen, setOpen] = useState(false);
  const isThisYear = day.getFullYear() === today.getFullYear();
  const name = `${dayName(day, today)} ${writeDate(day, isThisYear ? 'M月D日' : 'YYYY年M月D日')}`.trim();
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`选择日期：${name}`}
        hitSlop={10}
        style={looks.title}
        onPress={() => setOpen(true)}
      >
        <Text style={looks.text}>{name}</Text>
        <Icon name="down-filled" size={12} color={looks.text.color} />
      </Pressable>
      <DateRangePicker
        isRange={false}
        visible={isOpen}
        value={day}
        maxDate={today}
        onClose={() => setOpen(false)}
        onChange={chosen => chosen && onChange(chosen)}
      />
    </>
  );
}

const titleLooks = (theme: Theme) =>
  StyleSheet.create({
    title: {flexDirection: 'row', alignItems: 'center', gap: 4},
    text: {
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
  });
