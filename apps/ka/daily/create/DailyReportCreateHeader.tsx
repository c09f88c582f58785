/*
 * Shows the report's day as the page title, with a back button and a menu of actions on the whole
 * report. A press on the title opens the date picker; a chosen day goes to the parent through
 * onDateChange and returns as reportDate. The menu's actions are the parent's own callbacks, so
 * nothing here touches the report itself. Title and menu both call blurAllEditor before they open
 * anything.
 */
import {useToday} from '@library/core/today';
import {toDate, writeDate} from '@library/shared/dates';
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {ActionSheet, colors, Header, Icon, Text, type Theme, useTheme} from 'vantel';
import {isSameDay} from 'vantel/inner';
import {DateRangePicker} from '../../components/DateRangePicker';
import {MarkedDay} from '../../components/MarkedDay';
import {useUserType} from '../../hooks/useUserType';
import {formatDateWithWeeks} from '../../text/days';
import {useReportDays} from './useReportDays';

export type DailyReportCreateHeaderProps = {
  /** "2024-05-15" */
  reportDate: string;
  onDateChange: (reportDate: string) => void;
  onImportTemplate: () => void;
  onImportLatestReport: () => void;
  onClear: () => void;
  onLeft: () => void;
  blurAllEditor: () => void;
};

/** The day that is written about, which can be changed, and what can be done with all that is written. */
export function DailyReportCreateHeader({
  reportDate,
  onDateChange,
  onImportTemplate,
  onImportLatestReport,
  onClear,
  onLeft,
  blurAllEditor,
}: DailyReportCreateHeaderProps) {
  const looks = useTheme(headerLooks);
  // The title names the day, so it changes at midnight.
  const today = useToday();
  // Keeps the day of the first render, as useState ignores later arguments. If the page was opened
  // on 15 May, the picker still ends at 15 May after midnight, while isToday follows the new day.
  const [lastDay] = useState(today);
  const [isOpen, setOpen] = useState(false);
  // Turns true with the first choice and never back, so the title keeps its brand colour even if
  // the first day is chosen again.
  const [hasPicked, setPicked] = useState(false);
  // The picker works with Date objects and the report with text such as "2024-05-15"; toDate and
  // writeDate convert between them. The keys of reportDays have to be in the form that writeDate
  // gives.
  const day = toDate(reportDate);
  const dayText = formatDateWithWeeks(reportDate);
  const {reportDays, loadMonth} = useReportDays(useUserType().employeeId, day);

  const openMenu = () => {
    blurAllEditor();
    // The order has to match the options below, because onChange finds the action by index: 1 is
    // the second option and runs onImportLatestReport. An index without an action does nothing.
    const actions = [onImportTemplate, onImportLatestReport, onClear];
    ActionSheet.show({
      options: [
        {text: '按照模板导入'},
        {text: '导入上次日报'},
        {text: '清空所有内容', textStyle: looks.clear},
      ],
      cancelText: '取消',
      onChange: (_text, at) => actions[at]?.(),
    });
  };
  const title = (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`选择日期：${dayText}`}
      hitSlop={10}
      style={looks.title}
      onPress={() => {
        blurAllEditor();
        setOpen(true);
      }}
    >
      <Text style={[looks.text, hasPicked && looks.picked]}>{dayText}</Text>
      <Icon
        name={isOpen ? 'up-filled' : 'down-filled'}
        size={16}
        color={hasPicked ? looks.picked.color : colors.grey_8}
      />
    </Pressable>
  );
  return (
    <>
      <Header
        title={title}
        leftNode={[{iconType: 'back', handler: onLeft}]}
        rightNode={[
          {
            node: (
              <Pressable accessibilityRole="button" accessibilityLabel="更多" hitSlop={10} onPress={openMenu}>
                <Icon name="more" size={20} />
              </Pressable>
            ),
          },
        ]}
      />
      <DateRangePicker
        isRange={false}
        visible={isOpen}
        value={day}
        maxDate={lastDay}
        renderItemText={(date, state) =>
          reportDays[writeDate(date)] ? (
            <MarkedDay
              date={date}
              isToday={isSameDay(date, today)}
              isChosen={state === 'active'}
              dotStyle={looks.dot}
            />
          ) : null
        }
        onItemPress={loadMonth}
        onClose={() => setOpen(false)}
        onChange={date => {
          // Without a date the report stays on its day and the title keeps its colour.
          if (!date) return;
          setPicked(true);
          onDateChange(writeDate(date));
        }}
      />
    </>
  );
}

const headerLooks = (theme: Theme) =>
  StyleSheet.create({
    title: {flexDirection: 'row', alignItems: 'center', gap: 4},
    text: {
      fontSize: theme.font_size_title,
      lineHeight: theme.line_height_title,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_title,
    },
    picked: {color: theme.color_brand_primary},
    clear: {color: theme.color_brand_danger},
    dot: {top: 20, bottom: undefined, width: 6, height: 6},
  });
