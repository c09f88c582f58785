import {useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {type Choice, chosenOf} from '../core/choices';
import {useIsNew} from '../core/useIsNew';
import {makeSelectCell, type SelectCellLook} from './SelectCell';
import type {Kit} from '../core/kit';

type SingleChoice<Item extends Choice> = {
  multiple?: false;
  value?: Item['value'] | null;
  onChange?: (value: Item['value'] | undefined, pressed: Item | undefined, options: readonly Item[]) => void;
};

type MultipleChoice<Item extends Choice> = {
  multiple: true;
  value?: readonly Item['value'][];
  onChange?: (values: Item['value'][], chosen: Item[], options: readonly Item[]) => void;
};

export type SelectProps<Item extends Choice & SelectCellLook> = SelectCellLook & {
  options?: readonly Item[];
  /** Cells in a row. */
  cols?: number;
  disabled?: boolean;
  /** Begins with a cell for "no choice". */
  showUnlimit?: boolean;
  unlimitText?: string;
  /** For a single choice: a press on the chosen cell takes the choice back. */
  allowClear?: boolean;
  style?: StyleProp<ViewStyle>;
  className?: string;
} & (SingleChoice<Item> | MultipleChoice<Item>);

const NONE: readonly never[] = [];
/** Without an initial value, the value of a form field is an empty text. */
const EMPTY = new Set<unknown>([undefined, null, '']);

/** Gives the margins of a cell. */
export type MarginOf = (cols: number, index: number, count: number) => ViewStyle;

export function makeSelect(kit: Kit, getMargin?: MarginOf) {
  const {classOf} = kit;
  const isNext = getMargin !== undefined;
  const SelectCell = makeSelectCell(kit, isNext);

  return function Select<Item extends Choice & SelectCellLook>(props: SelectProps<Item>) {
    const {
      options = NONE,
      multiple = false,
      value,
      cols = 3,
      disabled = false,
      showUnlimit = true,
      unlimitText = '不限',
      allowClear = false,
      style,
      className,
      onChange: _onChange,
      ...look
    } = props;
    const [current, setCurrent] = useState<unknown>(value);
    if (useIsNew<unknown>(value)) setCurrent(value);

    const hasChoice = !EMPTY.has(current) || options.some(option => option.value === current);
    const single = hasChoice ? [current] : NONE;
    const several = Array.isArray(current) ? current : NONE;
    const chosen: readonly unknown[] = multiple ? several : single;
    const isUnlimited = chosen.length === 0;

    const clear = () => {
      if (isUnlimited) return;
      setCurrent(multiple ? [] : undefined);
      if (props.multiple) props.onChange?.([], [], options);
      else props.onChange?.(undefined, undefined, options);
    };

    const press = (option: Item) => {
      const isChosen = chosen.includes(option.value);
      if (props.multiple) {
        const values = isChosen ? chosen.filter(one => one !== option.value) : [...chosen, option.value];
        setCurrent(values);
        props.onChange?.(values, chosenOf(options, values), options);
      } else {
        const isCleared = allowClear && isChosen;
        const next = isCleared ? undefined : option.value;
        setCurrent(next);
        props.onChange?.(next, isCleared && isNext ? undefined : option, options);
      }
    };

    // Rounded down: seven cells that are a little too wide would wrap.
    const cell = {multiple, disabled, width: `${Math.floor(10_000 / cols) / 100}%` as const};
    const {optionStyle, selectedIconStyle, selectedIconWrapperStyle} = look;
    // The second version of the kit ignores these styles of an option.
    const common = {optionStyle, selectedIconStyle, selectedIconWrapperStyle};
    const first = showUnlimit ? 1 : 0;
    const count = options.length + first;
    return (
      <View style={[classOf('select', className), styles.grid, !isNext && styles.outset, style]}>
        {showUnlimit && (
          <SelectCell
            {...cell}
            isUnlimit
            look={look}
            label={unlimitText}
            margin={getMargin?.(cols, 0, count)}
            isChosen={isUnlimited}
            onPress={clear}
          />
        )}
        {options.map((option, at) => (
          <SelectCell
            key={String(option.value)}
            {...cell}
            look={{...look, ...option, ...(isNext && common)}}
            label={option.label}
            margin={getMargin?.(cols, at + first, count)}
            isChosen={chosen.includes(option.value)}
            onPress={() => press(option)}
          />
        ))}
      </View>
    );
  };
}

const styles = StyleSheet.create({
  grid: {flexDirection: 'row', flexWrap: 'wrap'},
  outset: {marginHorizontal: -4},
});
