import {type ReactNode, useState} from 'react';
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {useIsNew} from '../core/useIsNew';
import type {Theme} from '../theme/tokens';
import type {CalendarCoreProps} from './CalendarCore';
import {datesOf, type DateSelection, findMarked, isSameSelection} from './selection';
import type {Kit} from '../core/kit';

type RangeChoice = {
  isRange?: true;
  value?: readonly Date[] | null;
  defaultValue?: readonly Date[];
  /**
   * Gets the confirmed range: the first and the last moment, an empty list if the choice was taken back, or `undefined`
   * if there was none.
   */
  onChange?: (range: Date[] | undefined) => void;
};

type DateChoice = {
  isRange: false;
  value?: Date | null;
  defaultValue?: Date;
  onChange?: (date: Date | undefined) => void;
};

export type CalendarProps = Omit<CalendarCoreProps, 'value' | 'defaultValue' | 'isRange' | 'onChange'> & {
  visible?: boolean;
  title?: ReactNode;
  cancelText?: ReactNode;
  confirmText?: ReactNode;
  zIndex?: number;
  style?: StyleProp<ViewStyle>;
  wrapperClassName?: string;
  onCancel?: () => void;
  onMaskPress?: () => void;
  onItemPress?: CalendarCoreProps['onChange'];
} & (RangeChoice | DateChoice);

const noDates: readonly Date[] = [];

/**
 * A sheet with a calendar. A choice counts when it is confirmed. Only the page opens and closes the sheet, by
 * `visible`.
 */
export const makeCalendar = (
  {useTheme, classOf, CalendarCore, Drawer, SheetHeader}: Kit<'CalendarCore' | 'Drawer' | 'SheetHeader'>,
  /** Which quick range is marked, when several match. */
  prefer: 'first' | 'last' = 'last',
) =>
  function Calendar({
    visible,
    value,
    defaultValue,
    isRange = true,
    quickValue = '',
    title = '日期选择',
    cancelText = '取消',
    confirmText = '确认',
    zIndex,
    style,
    wrapperClassName,
    onChange,
    onCancel,
    onMaskPress,
    onItemPress,
    onQuickSelect,
    ...coreProps
  }: CalendarProps) {
    const looks = useTheme(calendarLooks);
    const {mode = 'day', quickSelect = []} = coreProps;
    const markFor = (chosen: DateSelection, pressed = '') =>
      findMarked(chosen, quickSelect, coreProps, {pressed, prefer});

    const [selection, setSelection] = useState<DateSelection>(defaultValue ?? value);
    const [marked, setMarked] = useState(() => quickValue || markFor(selection));
    const [confirmed, setConfirmed] = useState({selection, marked});

    const hasNewValue = useIsNew<DateSelection>(value, isSameSelection);
    const hasNewQuick = useIsNew(quickValue);
    if (hasNewValue) {
      const mark = markFor(value, marked);
      setSelection(value);
      setMarked(mark);
      setConfirmed({selection: value, marked: mark});
    }
    if (hasNewQuick) setMarked(quickValue);

    const restore = () => {
      const kept = value ?? defaultValue ?? confirmed.selection;
      setSelection(kept);
      // The page may not have accepted what was confirmed last.
      setMarked(quickValue || markFor(kept, confirmed.marked));
    };
    // If the page hasn't accepted what was confirmed last, `value` still is the former one.
    if (useIsNew(!!visible) && visible && value && !isSameSelection(selection, value)) restore();

    return (
      <Drawer
        fullScreen
        visible={visible}
        drawerPosition="bottom"
        zIndex={zIndex}
        style={[
          classOf('calendar', wrapperClassName),
          looks.sheet,
          looks[mode],
          mode === 'day' && quickSelect.length > 0 && looks.withQuickRow,
          style,
        ]}
        onMaskPress={() => {
          restore();
          onMaskPress?.();
        }}
      >
        <SheetHeader
          cancel={cancelText}
          title={title}
          confirm={confirmText}
          isFaint={!datesOf(selection)?.length}
          onCancel={() => {
            restore();
            onCancel?.();
          }}
          onConfirm={() => {
            setConfirmed({selection, marked});
            (onChange as ((chosen: DateSelection) => void) | undefined)?.(selection);
          }}
        />
        <ScrollView>
          <CalendarCore
            {...coreProps}
            isRange={isRange}
            // Without a value the core marks today, as if that were chosen.
            value={selection ?? noDates}
            quickValue={marked}
            onChange={(date, range) => {
              const chosen = range ?? date;
              setSelection(chosen);
              setMarked(markFor(chosen, marked));
              onItemPress?.(date, range);
            }}
            onQuickSelect={(key, option, range) => {
              setSelection(isRange ? range : range[0]);
              setMarked(option.active ? '' : key);
              onQuickSelect?.(key, option, range);
            }}
          />
        </ScrollView>
      </Drawer>
    );
  };

const calendarLooks = (theme: Theme) =>
  StyleSheet.create({
    sheet: {
      borderTopLeftRadius: theme.border_radius_xxl,
      borderTopRightRadius: theme.border_radius_xxl,
      overflow: 'hidden',
    },
    day: {height: 520},
    withQuickRow: {height: 562},
    week: {paddingBottom: 60},
    month: {paddingBottom: 60},
  });
