/*
 * Draws a wrapping row of buttons for quick ranges and reports a press with the key, a snapshot of
 * the button and the days it stands for. `infoOf` settles label and flags while drawing, whereas
 * `rangeOf` runs at the press, so a button drawn before midnight gives the days that are current
 * when it is pressed. The chosen key belongs to the caller and comes in as `value`.
 */
import {Pressable, StyleSheet, View} from 'react-native';
import {Text} from '../basics/Text';
import type {Theme} from '../theme/tokens';
import {
  type DateLimits,
  getQuickValue,
  isQuickKey,
  keyOf,
  type QuickOption,
  type QuickRange,
  quickSelectMap,
} from './quickRanges';
import type {Kit} from '../core/kit';

/** A quick range as it was when it was pressed. */
export type QuickInfo = {
  label: string;
  value: string;
  /**
   * The option's own dates as given, not cut to the limits, and empty for a built-in key. The days
   * to select are the third argument of `OnQuickSelect`.
   */
  dates: readonly Date[];
  disabled: boolean;
  active: boolean;
};

export type OnQuickSelect = (value: string, option: QuickInfo, range: Date[]) => void;

export type CalendarQuickSelectProps = DateLimits & {
  /**
   * Keys must differ within the list, because they serve as React keys and decide which button
   * counts as chosen.
   */
  options: readonly QuickOption[];
  value: string;
  /** Gets no dates when the chosen range is pressed, which takes the choice back. */
  onPress: OnQuickSelect;
};

export const makeCalendarQuickSelect = ({useTheme}: Kit) =>
  function CalendarQuickSelect({options, value, minDate, maxDate, onPress}: CalendarQuickSelectProps) {
    const looks = useTheme(quickLooks);
    // This return has to stay below `useTheme`, since hooks must run in the same order at each
    // drawing, also when the list goes from empty to filled.
    if (options.length === 0) return null;

    const infoOf = (option: QuickOption): QuickInfo => {
      const key = keyOf(option);
      const own: QuickRange =
        typeof option === 'string' ? {label: quickSelectMap[option], value: key} : option;
      const [start, end] = getQuickValue(option, minDate, maxDate);
      // A range outside the limits shows by its order: on 15 May with a `maxDate` of 10 May,
      // `today` starts on the 15th and ends on the 10th, so it is disabled. The flags use `??`,
      // which lets an explicit `false` of the option win over the computed value.
      return {
        label: own.label,
        value: key,
        dates: own.dates ?? [],
        disabled: own.disabled ?? !(start && end && start <= end),
        active: own.active ?? key === value,
      };
    };
    const rangeOf = (option: QuickOption) => {
      const key = keyOf(option);
      // An option of the app with a built-in key and no dates stands for the built-in range.
      const isNamed = typeof option === 'object' && !option.dates && isQuickKey(key);
      return getQuickValue(isNamed ? key : option, minDate, maxDate);
    };
    return (
      <View style={looks.row}>
        {options.map(option => {
          const info = infoOf(option);
          // Taking back a choice depends on `value`, not on `info.active`: an option that sets
          // `active` itself looks chosen, yet a press still sends its days unless its key is the
          // current one.
          return (
            <Pressable
              key={info.value}
              accessibilityRole="button"
              aria-pressed={info.active}
              disabled={info.disabled}
              style={[looks.item, info.active && looks.active, info.disabled && looks.disabled]}
              onPress={() => onPress(info.value, info, info.value === value ? [] : rangeOf(option))}
            >
              <Text
                numberOfLines={1}
                style={[
                  looks.text,
                  info.active && looks.activeText,
                  info.disabled && !info.active && looks.disabledText,
                ]}
              >
                {info.label}
              </Text>
            </Pressable>
          );
        })}
      </View>
    );
  };

/**
 * `disabled` is applied after `active`, so a button that is both gets the grey background but
 * keeps the text colour of an active one.
 */
const quickLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: 12,
      paddingHorizontal: theme.padding_lg,
      paddingTop: theme.padding_md,
    },
    item: {
      flex: 1,
      minWidth: 48,
      height: 30,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: theme.grey_5,
      borderRadius: theme.border_radius_md,
    },
    active: {backgroundColor: theme.primary_5, borderColor: theme.primary_5},
    disabled: {backgroundColor: theme.color_grey_disabled, borderColor: theme.color_grey_disabled},
    text: {
      fontSize: theme.font_size_tip,
      fontWeight: theme.font_weight_medium,
      color: theme.color_text_content,
    },
    activeText: {color: theme.color_text_white},
    disabledText: {color: theme.color_text_disabled},
  });
