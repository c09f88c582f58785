import type {ReactNode} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {Placeholder, Text, type Theme, useTheme, View} from 'vantel';
import {BottomSheet, type BottomSheetProps, LoadState, type LoadStateProps} from '../ui';
import {OptionRow} from './OptionRow';
import {isSameValue, type Option, type OptionValue, toggled} from './options';
import {useDraft} from './useDraft';

type Look = Pick<
  BottomSheetProps,
  'visible' | 'onClose' | 'title' | 'height' | 'minHeight' | 'maxHeight' | 'zIndex'
> & {
  /** The state of the request for the options, shown until there are any. */
  load?: Pick<LoadStateProps, 'isLoading' | 'hasFailed' | 'onRetry'>;
  /** Makes the rows higher, with a line below each. */
  isRuled?: boolean;
};

export type SingleOptionProps<Value extends OptionValue> = Look & {
  options: readonly Option<Value>[];
  multiple?: false;
  value?: Value | null;
  /** A second tap on the chosen option takes it back, and `onConfirm` gets `undefined`. */
  canClear?: boolean;
  isCentred?: boolean;
  /** The text of a last row that closes the sheet; an empty text removes the row. */
  cancelText?: string;
  /** Shows `cancelText` beside the title instead of in a row. */
  isCancelAbove?: boolean;
  onConfirm: (value: Value | undefined, option: Option<Value> | undefined) => void;
};

export type SeveralOptionsProps<Value extends OptionValue> = Look & {
  options: readonly Option<Value>[];
  multiple: true;
  value?: readonly Value[];
  /** The text of a first row that ticks all. */
  selectAllText?: string;
  /** Allows one tick only: a new one replaces the one before. */
  onlyOne?: boolean;
  cancelText?: string;
  confirmText?: string;
  /** In the order in which they were ticked. */
  onConfirm: (values: readonly Value[], options: readonly Option<Value>[]) => void;
};

export type OptionSheetProps<Value extends OptionValue> =
  | SingleOptionProps<Value>
  | SeveralOptionsProps<Value>;

/** Options in a sheet. A single option is chosen by a tap; several are ticked and then confirmed. */
export const OptionSheet = <Value extends OptionValue>(props: OptionSheetProps<Value>) =>
  props.multiple ? <SeveralOptions {...props} /> : <SingleOption {...props} />;

function Options({load, isEmpty, children}: {load: Look['load']; isEmpty: boolean; children: ReactNode}) {
  const looks = useTheme(sheetLooks);
  if (isEmpty && (load?.isLoading || load?.hasFailed)) return <LoadState {...load} isSmall />;
  return isEmpty ? <Placeholder /> : <ScrollView style={looks.list}>{children}</ScrollView>;
}

function SingleOption<Value extends OptionValue>({
  options,
  value,
  canClear = false,
  isCentred = false,
  cancelText = '取消',
  isCancelAbove = false,
  load,
  isRuled,
  onConfirm,
  ...sheet
}: SingleOptionProps<Value>) {
  const looks = useTheme(sheetLooks);
  const choose = (option: Option<Value>) => {
    const isTakenBack = canClear && isSameValue(option.value, value);
    if (isTakenBack) onConfirm(undefined, undefined);
    else onConfirm(option.value, option);
    sheet.onClose();
  };
  return (
    <BottomSheet {...sheet} cancelText={isCancelAbove ? cancelText : ''}>
      <Options load={load} isEmpty={options.length === 0}>
        {options.map((option, at) => (
          <OptionRow
            key={option.value}
            {...option}
            isCentred={isCentred}
            isRuled={isRuled}
            style={!isRuled && at < options.length - 1 && looks.ruled}
            isChosen={isSameValue(option.value, value)}
            onPress={() => choose(option)}
          />
        ))}
      </Options>
      {cancelText !== '' && !isCancelAbove && (
        <>
          <View style={looks.gap} />
          <Pressable accessibilityRole="button" style={looks.cancel} onPress={sheet.onClose}>
            <Text style={looks.cancelText}>{cancelText}</Text>
          </Pressable>
        </>
      )}
    </BottomSheet>
  );
}

const none: readonly never[] = [];

function SeveralOptions<Value extends OptionValue>({
  options,
  value = none,
  title = '请选择',
  selectAllText,
  onlyOne = false,
  load,
  isRuled,
  confirmText = '确认',
  onConfirm,
  ...sheet
}: SeveralOptionsProps<Value>) {
  const [ticked, setTicked] = useDraft(value, sheet.visible);
  const isTicked = (option: Option<Value>) => ticked.some(one => isSameValue(one, option.value));
  const free = options.filter(option => !option.disabled);
  const hasAll = free.length > 0 && free.every(isTicked);
  const tick = (option: Option<Value>) =>
    setTicked(toggled(onlyOne ? ticked.filter(one => isSameValue(one, option.value)) : ticked, option.value));
  const confirm = () => {
    // An option that isn't offered any more can't be seen, so its tick doesn't count.
    const chosen = ticked.flatMap(one => options.find(option => isSameValue(option.value, one)) ?? []);
    onConfirm(
      chosen.map(option => option.value),
      chosen,
    );
    sheet.onClose();
  };
  // Circles tell the user that he can choose several.
  const look = {isCheckBox: true, hasCircle: !onlyOne, isRuled};
  return (
    <BottomSheet
      {...sheet}
      title={title}
      confirmText={confirmText}
      canConfirm={options.length > 0}
      onConfirm={confirm}
    >
      <Options load={load} isEmpty={options.length === 0}>
        {selectAllText !== undefined && options.length > 0 && (
          <OptionRow
            {...look}
            label={selectAllText}
            isChosen={hasAll}
            onPress={() => setTicked(hasAll ? [] : free.map(option => option.value))}
          />
        )}
        {options.map(option => (
          <OptionRow
            key={option.value}
            {...option}
            {...look}
            isChosen={isTicked(option)}
            onPress={() => tick(option)}
          />
        ))}
      </Options>
    </BottomSheet>
  );
}

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    list: {flexGrow: 0, flexShrink: 1},
    ruled: {
      borderBottomWidth: theme.sheet_is_ruled ? StyleSheet.hairlineWidth : 0,
      borderColor: theme.color_divider_line,
    },
    gap: {height: 8, backgroundColor: theme.color_bg_base},
    cancel: {alignItems: 'center', justifyContent: 'center', height: 54},
    cancelText: {color: theme.color_text_title, fontSize: theme.font_size_subTitle},
  });
