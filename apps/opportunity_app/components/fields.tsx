import {useOpenSheet} from '@library/core/navigation';
import type {EnumOption} from '@library/shared/enums';
import {ChoiceRow, NumberInput, TextRow} from '@library/shared/forms';
import {FormRow, type FormRowProps} from '@library/shared/ui';
import {writeDate} from '@library/shared/dates';
import {useState} from 'react';
import {StyleSheet} from 'react-native';
import {Calendar} from 'vantel';
import {useCommonContext} from '../context';
import {type EnumKey, filterEnumByExtMap, getEnumLabel} from '../enums';
import {useFormRecordType} from '../opportunity/createContext';
import {CascaderDrawer, type CascaderDrawerProps} from './CascaderDrawer';

type Row<Value> = {
  label: string;
  /** Only marks the row as required. The check is in `opportunity/rules.ts`. */
  required?: boolean;
  value?: Value;
  placeholder?: string;
  visible?: boolean;
  onValueChange: (value: Value | undefined) => void;
};

export const LABEL_WIDTH = 114;

const ABOVE_OPTIONS = 115;
const OPTION = 55;

/** Binds the rows of a form to the fields of a record: `<FieldInput label="商机名称" {...field('name')} />`. */
export const bindFields =
  <Fields extends object>(value: Fields, onChange: (change: Partial<Fields>) => void) =>
  <Name extends keyof Fields>(name: Name) => ({
    value: value[name],
    onValueChange: (next: Fields[Name]) => onChange({[name]: next} as unknown as Partial<Fields>),
  });

const FieldRow = ({visible = true, ...row}: FormRowProps & {visible?: boolean}) =>
  visible ? <FormRow labelWidth={LABEL_WIDTH} {...row} /> : null;

type Typed = Omit<Row<string>, 'onValueChange'> & {onValueChange: (text: string) => void};

export const FieldInput = ({visible = true, onValueChange, ...row}: Typed) =>
  visible && <TextRow labelWidth={LABEL_WIDTH} onChange={onValueChange} {...row} />;

const LINE = 25;

export type FieldTextAreaProps = Typed & {
  rows?: number;
  /** A text to begin with, shown while there is no value. It doesn't count as a value. */
  defaultValue?: string;
};

export const FieldTextArea = ({
  visible = true,
  value,
  defaultValue,
  rows = 2,
  onValueChange,
  ...row
}: FieldTextAreaProps) =>
  visible && (
    <TextRow
      multiline
      labelWidth={LABEL_WIDTH}
      placeholder={`请输入${row.label}`}
      minHeight={rows * LINE}
      value={value ?? defaultValue}
      onChange={onValueChange}
      {...row}
    />
  );

/** An amount in 万. */
export const FiledNumberInput = ({
  value,
  onValueChange,
  placeholder,
  required = true,
  ...row
}: Row<number>) => (
  <FieldRow required={required} {...row} right="万元">
    <NumberInput
      accessibilityLabel={row.label}
      placeholder={placeholder ?? `请填写${row.label}`}
      value={value}
      style={styles.input}
      onChange={onValueChange}
    />
  </FieldRow>
);

type Code = EnumOption['value'];
type Choice = {
  enumKey: EnumKey;
  /** The choices, if they aren't all options of the key. */
  options?: readonly EnumOption[];
  /** The text of the row, if it isn't the names of the chosen options. */
  content?: string | readonly string[];
  drawerTitle?: string;
};
/** `onValueChange` gets `undefined` when the user taps the chosen option again. */
type SingleChoice<One extends Code> = Row<One> & Choice & {isMultiple?: false};
type SeveralChoices<One extends Code> = Omit<Row<readonly One[]>, 'onValueChange'> &
  Choice & {isMultiple: true; onValueChange: (values: readonly One[]) => void};

/** Lists in which some options are only for certain record types. */
const byRecordType: readonly EnumKey[] = ['opportunityType', 'stage', 'budgetDepartment'];

export function FiledSelect<One extends Code>(props: SingleChoice<One> | SeveralChoices<One>) {
  const {label, required, visible = true, placeholder, enumKey, drawerTitle = `选择${label}`} = props;
  const {enumMap} = useCommonContext();
  const recordType = useFormRecordType();
  if (!visible) return null;
  const all = enumMap[enumKey] ?? [];
  const offered = byRecordType.includes(enumKey)
    ? filterEnumByExtMap(all, {filterKey: 'includeRecordType', filterValue: recordType})
    : all;
  const row = {
    label,
    labelWidth: LABEL_WIDTH,
    required,
    placeholder,
    options: (props.options ?? offered) as readonly (EnumOption & {value: One})[],
    // From all options, so that a chosen one that is no longer offered still has its name.
    content: props.content ?? getEnumLabel(all, props.value as unknown),
    sheet: {title: drawerTitle, isRuled: true},
  };
  // The height that the sheet for one choice has, including its row "cancel".
  const minHeight = (window: number) => Math.min(ABOVE_OPTIONS + OPTION * row.options.length, window * 0.87);
  return props.isMultiple ? (
    <ChoiceRow
      {...row}
      multiple
      sheet={{...row.sheet, minHeight}}
      value={props.value}
      onChange={props.onValueChange}
    />
  ) : (
    <ChoiceRow {...row} canClear value={props.value} onChange={props.onValueChange} />
  );
}

type FieldDatePickerProps = Row<number> & {defaultValue?: Date; minDate?: Date; maxDate?: Date};

/** A day as a time in milliseconds. */
export function FieldDatePicker({
  value,
  defaultValue,
  minDate,
  maxDate,
  onValueChange,
  ...row
}: FieldDatePickerProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useOpenSheet(isOpen, close);
  return (
    <>
      <FieldRow {...row} content={value ? writeDate(value) : ''} onPress={() => setOpen(true)} />
      <Calendar
        // Without a new key the calendar would keep a day that was cleared.
        key={value ?? 'none'}
        isRange={false}
        visible={isOpen}
        value={value ? new Date(value) : undefined}
        defaultValue={value ? undefined : defaultValue}
        minDate={minDate}
        maxDate={maxDate}
        onCancel={close}
        onMaskPress={close}
        onChange={date => {
          onValueChange(date?.getTime());
          close();
        }}
      />
    </>
  );
}

type FieldCascaderProps = Omit<Row<readonly Code[]>, 'visible' | 'onValueChange'> &
  Pick<CascaderDrawerProps, 'mode' | 'title'> & {
    enumKey: EnumKey;
    options?: readonly EnumOption[];
    content?: string | readonly string[];
    onValueChange: (value: readonly Code[]) => void;
  };

/** Options in two levels. */
export function FieldCascader({
  enumKey,
  options,
  value,
  mode = 'single',
  title,
  onValueChange,
  ...row
}: FieldCascaderProps) {
  const {enumMap} = useCommonContext();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FieldRow {...row} onPress={() => setOpen(true)} />
      <CascaderDrawer
        visible={isOpen}
        title={title ?? `选择${row.label}`}
        mode={mode}
        options={options ?? enumMap[enumKey] ?? []}
        value={value}
        onCancel={() => setOpen(false)}
        onConfirm={picked => {
          onValueChange(picked);
          setOpen(false);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({input: {flex: 1, minWidth: 0}});
