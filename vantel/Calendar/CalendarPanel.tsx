/*
 * Builds a memoized component that draws one page of a calendar as rows of pressable cells. The
 * dates come from `gridRows`, which turns mode, page, selection and limits into cells, and the
 * panel maps a cell's state, edge and flags to styles and class names. A press hands the first day
 * of the cell to `onPress`. The panel keeps no selection of its own, so a tap shows once new props
 * arrive.
 */
import {memo, type ReactNode} from 'react';
import {Pressable, StyleSheet, View} from 'react-native';
import {TextNode} from '../core/children';
import {isoDay} from '../core/dates';
import type {Theme} from '../theme/tokens';
import {type Cell, type CellState, type Columns, type Grid, gridRows} from './grid';
import type {DateLimits} from './quickRanges';
import type {Kit} from '../core/kit';

/**
 * Returning null or undefined falls back to the cell's own label, while 0 is drawn as it is.
 */
export type RenderItemText = (date: Date, state: CellState) => ReactNode;

export type CalendarPanelProps = Omit<Grid, 'limits'> &
  DateLimits & {renderItemText?: RenderItemText; onPress: (date: Date) => void};

export type PanelOptions = {
  columns?: Columns;
  /** Draws a range of days as one band with ends of its own. */
  isBand?: boolean;
};

/** The days or weeks of a month, or the months of a year. */
export function makeCalendarPanel({useTheme, classOf}: Kit, {columns, isBand = false}: PanelOptions = {}) {
  // `memo` compares props by identity: a new array, `Date` or callback with the same content still
  // draws the page again.
  return memo(({mode, page, selection, minDate, maxDate, renderItemText, onPress}: CalendarPanelProps) => {
    const looks = useTheme(panelLooks);
    const block = `calendar-panel-date-${mode}s`;
    // Later styles win, so the order matters. In a band, `start` squares the right corners, `end`
    // the left ones and `between` all four. `lastColumn` comes after them to round the right side
    // again where the row stops, for instance when a range starts in column 6. That index counts
    // on seven day columns.
    const drawCell = ({date, label, state, isDisabled, isToday, edge}: Cell, column: number) => (
      <Pressable
        key={date.getTime()}
        accessibilityRole="button"
        accessibilityLabel={mode === 'day' ? isoDay(date) : undefined}
        aria-pressed={state === 'active'}
        disabled={isDisabled}
        style={[
          classOf(`${block}-item`),
          state !== 'inactive' && classOf(`${block}-item-${state}`),
          isDisabled && classOf(`${block}-item-disabled`),
          looks.cell,
          mode === 'week' && looks.week,
          looks[state],
          isBand && mode === 'day' && state === 'range' && looks.between,
          isBand && mode === 'day' && edge && looks[edge],
          isBand && mode === 'day' && state !== 'inactive' && column === 6 && looks.lastColumn,
        ]}
        onPress={() => onPress(date)}
      >
        <TextNode
          style={[
            looks.text,
            mode === 'week' && looks.weekText,
            isToday && looks.todayText,
            state === 'active' && looks.activeText,
            isDisabled && state !== 'active' && looks.disabledText,
          ]}
        >
          {renderItemText?.(date, state) ?? label}
        </TextNode>
      </Pressable>
    );
    // An empty place still needs a flexible view. Five weeks in rows of three leave one place
    // over, and without it the two cells of the last row would stretch to fill the width.
    return gridRows({mode, page, selection, limits: {minDate, maxDate}, columns}).map((cells, row) => (
      <View key={row} style={[classOf('calendar-panel-date-row'), looks.row, mode !== 'day' && looks.apart]}>
        {cells.map((cell, column) =>
          cell ? drawCell(cell, column) : <View key={column} style={looks.cell} />,
        )}
      </View>
    ));
  });
}

/**
 * Cells look up `active`, `range`, `inactive`, `start` and `end` here by the value of their state
 * or edge, so these keys must keep the names used in the grid, even where the style is empty.
 */
const panelLooks = (theme: Theme) =>
  StyleSheet.create({
    row: {flexDirection: 'row', paddingHorizontal: theme.padding_md},
    apart: {gap: 8, marginBottom: 8},
    cell: {
      flex: 1,
      height: 52,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: theme.border_radius_md,
    },
    week: {height: 44},
    active: {backgroundColor: theme.primary_5},
    range: {backgroundColor: theme.primary_1},
    inactive: {},
    between: {borderRadius: 0},
    start: {borderTopRightRadius: 0, borderBottomRightRadius: 0},
    end: {borderTopLeftRadius: 0, borderBottomLeftRadius: 0},
    lastColumn: {
      borderTopRightRadius: theme.border_radius_md,
      borderBottomRightRadius: theme.border_radius_md,
    },
    text: {fontSize: theme.font_size_base, color: theme.color_text_title},
    weekText: {fontSize: theme.font_size_tip},
    todayText: {color: theme.color_brand_primary},
    activeText: {color: theme.color_text_white},
    disabledText: {color: theme.color_text_disabled},
  });
