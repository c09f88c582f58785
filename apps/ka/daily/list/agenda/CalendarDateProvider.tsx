import {
  createContext,
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
} from 'react';
import {Animated, Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme, View} from 'vantel';
import {moveTo} from 'vantel/inner';
import {today} from './days';

export const UPDATE_SOURCES = {
  CALENDAR_INIT: 'calendarInit',
  PROP_UPDATE: 'propUpdate',
  TODAY_PRESS: 'todayPress',
} as const;

type UpdateSource = (typeof UPDATE_SOURCES)[keyof typeof UPDATE_SOURCES];
type SetDate = (date: string, source: UpdateSource) => void;
/** "2024-05-15", and what has changed it last. */
type Chosen = {date: string; source?: UpdateSource};
type CalendarDateValue = Chosen & {
  setDate: SetDate;
  setDisabled: (isDisabled: boolean) => void;
};

export const CalendarDate = createContext<CalendarDateValue | undefined>(undefined);

export type CalendarDateProviderProps = {
  date?: string;
  onDateChanged?: SetDate;
  showTodayButton?: boolean;
  todayString?: string;
  disabledOpacity?: number;
  children: ReactNode;
};

/** Holds one date for the calendars below it, with a button that leads back to today. No page uses it yet. */
export function CalendarDateProvider({
  date: given,
  onDateChanged,
  showTodayButton = false,
  todayString = '今天',
  disabledOpacity = 0.3,
  children,
}: CalendarDateProviderProps) {
  const [chosen, choose] = useState<Chosen>(() => ({date: given ?? today()}));
  const [isDisabled, setDisabled] = useState(false);
  const setDate = useCallback<SetDate>((date, source) => choose({date, source}), []);
  const value = useMemo(() => ({...chosen, setDate, setDisabled}), [chosen, setDate]);
  const [known, follow] = useState(given);
  if (given !== known) {
    follow(given);
    if (given) setDate(given, UPDATE_SOURCES.PROP_UPDATE);
  }
  const tell = useEffectEvent(({date, source}: Chosen) => source && onDateChanged?.(date, source));
  useEffect(() => void tell(chosen), [chosen]);
  return (
    <CalendarDate value={value}>
      <View style={styles.frame}>
        {children}
        {showTodayButton && (
          <TodayButton
            date={chosen.date}
            text={todayString.charAt(0).toUpperCase() + todayString.slice(1)}
            opacity={isDisabled ? disabledOpacity : 1}
            disabled={isDisabled}
            onPress={() => setDate(today(), UPDATE_SOURCES.TODAY_PRESS)}
          />
        )}
      </View>
    </CalendarDate>
  );
}

/** The distance from the lower edge at which the button stands, or at which it is out of sight below it. */
const WAY = 65;

type TodayButtonProps = {date: string; text: string; opacity: number; disabled: boolean; onPress: () => void};

function TodayButton({date, text, opacity, disabled, onPress}: TodayButtonProps) {
  const looks = useTheme(buttonLooks);
  const [offset] = useState(() => new Animated.Value(-WAY));
  const [shade] = useState(() => new Animated.Value(1));
  const isToday = date === today();
  useEffect(() => {
    const toValue = isToday ? WAY : -WAY;
    Animated.spring(offset, {toValue, tension: 30, friction: 8, useNativeDriver: false}).start();
  }, [isToday, offset]);
  useEffect(() => void moveTo(shade, opacity, {duration: 500}), [opacity, shade]);
  return (
    <Animated.View
      aria-hidden={isToday}
      style={[styles.place, {opacity: shade, transform: [{translateY: offset}]}]}
    >
      <Pressable
        accessibilityRole="button"
        disabled={disabled || isToday}
        style={looks.button}
        onPress={onPress}
      >
        <Icon name={date < today() ? 'down' : 'up'} size={14} color={looks.text.color} />
        <Text style={looks.text}>{text}</Text>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: {flex: 1, overflow: 'hidden'},
  place: {position: 'absolute', bottom: 0, alignSelf: 'center'},
});

const buttonLooks = (theme: Theme) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_xxs,
      paddingHorizontal: theme.padding_md,
      paddingVertical: theme.padding_xs,
      borderWidth: 1,
      borderRadius: 20,
      borderColor: theme.color_divider_line,
      backgroundColor: theme.color_bg_white,
    },
    text: {color: theme.color_brand_primary, fontSize: theme.font_size_h7},
  });
