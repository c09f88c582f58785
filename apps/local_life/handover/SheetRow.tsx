import {useOpenSheet, usePageNavigation} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {toDate, writeDate} from '@library/shared/dates';
import {ChoiceRow, Field, type FieldState, TextRow, useFormValue} from '@library/shared/forms';
import {labelOf} from '@library/shared/pickers';
import {FormRow} from '@library/shared/ui';
import {useMemo, useState} from 'react';
import {Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {colors, Tag, Text, type Theme, useTheme, View} from 'vantel';
import {InputWithTitle, PickerModal} from '../LocalLifeKit';
import {type ChoiceField, type DayField, DRAINS, hasValue, type SheetField, type TextField} from './fields';
import {rulesOf, type SheetForm} from './rules';

type Props = {form: SheetForm; field: SheetField};
type RowProps<Kind extends SheetField> = {field: Kind; state: FieldState<string>};

export const LABEL_WIDTH = 134;
/** The width of a question with only two buttons beside it. */
const QUESTION_WIDTH = 200;
const BUTTON_WIDTH = 52;
const GAP = 8;
const PAGE_MARGINS = 32;

const look = ({label, isOptional}: SheetField) => ({
  label,
  labelWidth: LABEL_WIDTH,
  alignRight: true,
  required: !isOptional,
});

/** A row of the handover sheet, drawn by the field's kind. */
export function SheetRow({form, field}: Props) {
  const rules = useMemo(() => rulesOf(field, form), [field, form]);
  return (
    <Field form={form} name={field.key} rules={rules}>
      {state => {
        if ('options' in field) {
          const Row = choiceRows[field.kind];
          if (field.key !== 'business_drainage') return <Row field={field} state={state} />;
          const onChange = (value: string) =>
            form.set({business_drainage: value, ...(value !== DRAINS && {business_drainage_content: ''})});
          return (
            <>
              <Row field={field} state={{...state, onChange}} />
              <ShopMark form={form} />
            </>
          );
        }
        if (field.kind === 'day') return <DayRow field={field} state={state} />;
        return <WrittenRow field={field} state={state} />;
      }}
    </Field>
  );
}

/** Marks web addresses that belong to shops, as long as they are the ones that were checked. */
function ShopMark({form}: Pick<Props, 'form'>) {
  const isShop = useFormValue(
    form,
    ({business_drainage, business_drainage_content: content, shopDomains}) =>
      business_drainage === DRAINS && content !== '' && content === shopDomains,
  );
  return isShop ? (
    <View style={styles.mark}>
      <Tag>电商引流</Tag>
    </View>
  ) : null;
}

function ButtonsRow({field, state}: RowProps<ChoiceField>) {
  const looks = useTheme(buttonLooks);
  const {width} = useWindowDimensions();
  const count = field.options.length;
  // On a narrow phone the question breaks into lines, so that the buttons stay in one.
  const room = width - PAGE_MARGINS - count * (BUTTON_WIDTH + GAP) - GAP;
  return (
    <FormRow
      {...look(field)}
      warning={state.fault}
      labelWidth={Math.min(room, count > 2 ? LABEL_WIDTH : QUESTION_WIDTH)}
      right={null}
    >
      <View accessibilityRole="radiogroup" accessibilityLabel={field.label} style={styles.buttons}>
        {field.options.map(({label, value}) => {
          const isChosen = value === state.value;
          return (
            <Pressable
              key={value}
              accessibilityRole="radio"
              aria-checked={isChosen}
              hitSlop={6}
              style={[styles.button, isChosen && looks.chosen]}
              onPress={() => state.onChange(value)}
            >
              <Text style={[styles.buttonText, isChosen && looks.chosenText]}>{label}</Text>
            </Pressable>
          );
        })}
      </View>
    </FormRow>
  );
}

const labelsOf = (options: ChoiceField['options'], values: string) =>
  values
    .split(',')
    .map(value => labelOf(options, value) || value)
    .join(',');

const ListRow = ({field, state}: RowProps<ChoiceField>) => (
  <ChoiceRow
    {...look(field)}
    options={field.options}
    content={labelsOf(field.options, state.value)}
    {...state}
  />
);

function SeveralRow({field, state}: RowProps<ChoiceField>) {
  const {navigateNext} = usePageNavigation<'local_life'>();
  const choose = () =>
    navigateNext({
      routeName: 'MultiSelect',
      params: {
        title: `选择${field.label}`,
        config: field.options.map(option => ({...option, checked: hasValue(state.value, option.value)})),
        onChange: ({value}) => state.onChange(value),
      },
    });
  return (
    <FormRow
      {...look(field)}
      warning={state.fault}
      content={labelsOf(field.options, state.value)}
      onPress={choose}
    />
  );
}

const choiceRows = {buttons: ButtonsRow, list: ListRow, several: SeveralRow};

function DayRow({field, state}: RowProps<DayField>) {
  const [isOpen, setOpen] = useState(false);
  const today = useToday();
  const close = () => setOpen(false);
  useOpenSheet(isOpen, close);
  return (
    <>
      <FormRow {...look(field)} warning={state.fault} content={state.value} onPress={() => setOpen(true)} />
      <PickerModal
        isRange={false}
        visible={isOpen}
        title={field.label}
        value={state.value ? toDate(state.value) : today}
        onCancel={close}
        onMaskPress={close}
        onChange={day => {
          if (day) state.onChange(writeDate(day));
          close();
        }}
      />
    </>
  );
}

function WrittenRow({field, state}: RowProps<TextField>) {
  const {kind, label, isOptional, placeholder = `请输入${label}`, maxLength, isNumber, isDomain} = field;
  if (kind === 'area') {
    const {value, fault, onChange} = state;
    const input = {placeholder, maxLength, minHeight: field.minHeight, value, fault, onChange};
    return <InputWithTitle title={label} required={!isOptional} {...input} />;
  }
  return (
    <TextRow
      {...look(field)}
      {...state}
      placeholder={placeholder}
      maxLength={maxLength}
      keyboardType={isNumber ? 'numeric' : 'default'}
      onBlur={isNumber || isDomain ? state.onBlur : undefined}
    />
  );
}

const buttonLooks = (theme: Theme) =>
  StyleSheet.create({
    chosen: {borderColor: theme.color_brand_primary, backgroundColor: colors.grey_1},
    chosenText: {color: theme.color_brand_primary},
  });

const styles = StyleSheet.create({
  buttons: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: GAP},
  button: {
    minWidth: BUTTON_WIDTH,
    paddingHorizontal: 10,
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.grey_2,
    backgroundColor: colors.grey_2,
  },
  buttonText: {fontSize: 13, lineHeight: 28, color: colors.grey_10},
  mark: {alignSelf: 'flex-end', marginVertical: 6},
});
