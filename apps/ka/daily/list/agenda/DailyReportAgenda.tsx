import {type Ref, useCallback, useImperativeHandle, useState} from 'react';
import {Animated, type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {Mask, usePresence} from 'vantel/inner';
import {AgendaKnob} from './AgendaKnob';
import {type MarkedDates, shownDay, weekOf} from './days';
import {MonthList} from './MonthList';
import {type DayProps, Week} from './Week';

export type DailyReportAgendaProps = Pick<DayProps, 'selected' | 'onDayPress'> & {
  markedDates?: MarkedDates;
  /** How far the strip has slid away at the top of its parent. The calendar always shows as a whole. */
  offset?: Animated.Value;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<{closeAgenda: () => void}>;
};

export const CLOSED_HEIGHT = 105;
/** The height of the page's header, which the mask leaves free. */
const MASK_TOP = 48;
const WEEKDAYS = ['日', '一', '二', '三', '四', '五', '六'];
const noMarks: MarkedDates = {};

/** The week of the selected day. Pulled down, it is a calendar over the page. */
export function DailyReportAgenda({
  selected,
  onDayPress,
  markedDates = noMarks,
  offset,
  style,
  ref,
}: DailyReportAgendaProps) {
  const looks = useTheme(agendaLooks);
  const {height: window} = useWindowDimensions();
  const [isOpen, setOpen] = useState(false);
  const {progress, isPresent} = usePresence(isOpen, 300);
  useImperativeHandle(ref, () => ({closeAgenda: () => setOpen(false)}), []);
  const pick = useCallback(
    (day: string) => {
      setOpen(false);
      onDayPress(day);
    },
    [onDayPress],
  );
  const days = {selected, markedDates, onDayPress: pick};
  const height = progress.interpolate({inputRange: [0, 1], outputRange: [CLOSED_HEIGHT, window / 2]});
  const top = offset && Animated.multiply(offset, Animated.subtract(progress, 1));
  return (
    <>
      {isPresent && (
        <Mask
          isOpen={isOpen}
          progress={progress}
          opacity={0.6}
          style={looks.mask}
          onPress={() => setOpen(false)}
        />
      )}
      <Animated.View style={[looks.strip, {height}, top && {top}, isPresent && looks.above, style]}>
        <View style={looks.weekdays}>
          {WEEKDAYS.map(day => (
            <Text key={day} style={looks.weekday}>
              {day}
            </Text>
          ))}
        </View>
        <View style={looks.days}>
          {isPresent ? <MonthList {...days} /> : <Week days={weekOf(shownDay(selected))} {...days} />}
        </View>
        <AgendaKnob isOpen={isOpen} onToggle={setOpen} />
      </Animated.View>
    </>
  );
}

const agendaLooks = (theme: Theme) =>
  StyleSheet.create({
    mask: {top: MASK_TOP, zIndex: 2},
    strip: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      overflow: 'hidden',
      backgroundColor: theme.color_bg_white,
    },
    above: {zIndex: 100},
    weekdays: {flexDirection: 'row', paddingTop: 8, paddingBottom: 4},
    weekday: {
      flex: 1,
      textAlign: 'center',
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_h7,
      lineHeight: theme.line_height_h7,
    },
    days: {flex: 1},
  });
