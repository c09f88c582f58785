import {dayName, writeDate} from '@library/shared/dates';
import {useOpenSheet} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Calendar, Icon, Text, type Theme, useTheme} from 'vantel';

/** The page's title says for which day it is, and lets the user take another. */
export function DayTitle({day, onChange}: {day: Date; onChange: (day: Date) => void}) {
  const looks = useTheme(titleLooks);
  const [today] = useState(() => new Date());
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useOpenSheet(isOpen, close);
  const isThisYear = day.getFullYear() === today.getFullYear();
  const name = `${dayName(day, today)} ${writeDate(day, isThisYear ? 'M月D日' : 'YYYY年M月D日')}`.trim();
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="选择日期"
        hitSlop={10}
        style={looks.title}
        onPress={() => setOpen(true)}
      >
        <Text style={looks.text}>{name}</Text>
        <Icon name="down-filled" size={12} color={looks.text.color} />
      </Pressable>
      <Calendar
        isRange={false}
        visible={isOpen}
        value={day}
        maxDate={today}
        onCancel={close}
        onMaskPress={close}
        onChange={chosen => {
          close();
          if (chosen) onChange(chosen);
        }}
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
