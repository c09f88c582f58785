import {useOpenSheet, usePageNavigation} from '@library/core/navigation';
import {toDate, writeDate} from '@library/shared/dates';
import {Field, type FieldState, useFormValue} from '@library/shared/forms';
import {FormRow} from '@library/shared/ui';
import {useMemo, useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {colors, Tag, Text, TextInput, type Theme, useTheme, View} from 'vantel';
import {PickerModal, SlideSheet} from '../LocalLifeKit';
import {type ChoiceField, type DayField, hasValue, type SheetField, type TextField} from './fields';
import {rulesOf, type SheetForm} from './rules';

type Props = {form: SheetForm; field: SheetField};
type RowProps<Kind extends SheetField> = {field: Kind; state: FieldState<string>};

export const LABEL_WIDTH = 134;
/** Two buttons leave room for longer questions. */
const QUESTION_WIDTH = 200;

const look = ({label, isOptional}: SheetField, {fault}: FieldState<string>) => ({
  label,
  labelWidth: LABEL_WIDTH,
  required: !isOptional,
  warning: fault,
});

/** A field of the handover sheet, drawn as its kind wants it. */
export function SheetRow({form, field}: Props) {
  const rules = useMemo(() => rulesOf(field, form), [field, form]);
  return (
    <Field form={form} name={field.key} rules={rules}>
      {state => {
        if ('options' in field) {
          const Row = choiceRows[field.kind];
          return (
            <>
              <Row field={field} state={state} />
              {field.key === 'business_drainage' && <ShopMark form={form} />}
            </>
          );
        }
        if (field.kind === 'day') return <DayRow field={field} state={state} />;
        return <TextRow field={field} state={state} />;
      }}
    </Field>
  );
}

/** The web addresses, as they are now, belong to shops. */
function ShopMark({form}: Pick<Props, 'form'>) {
  const isShop = useFormValue(
    form,
    ({business_drainage, business_drainage_content: content, shopDomains}) =>
      business_drainage === '2' && content !== '' && content === shopDomains,
  );
  return isShop ? (
    <View style={styles.mark}>
      <Tag>电商引流</Tag>
    </View>
  ) : null;
}

function ButtonsRow({field, state}: RowProps<ChoiceField>) {
  const looks = useTheme(buttonLooks);
  return (
    <FormRow
      {...look(field, state)}
      labelWidth={field.options.length > 2 ? LABEL_WIDTH : QUESTION_WIDTH}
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
  options
    .filter(({value}) => hasValue(values, value))
    .map(({label}) => label)
    .join(',');

function ListRow({field, state}: RowProps<ChoiceField>) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <FormRow
        {...look(field, state)}
        content={labelsOf(field.options, state.value)}
        onPress={() => setOpen(true)}
      />
      <SlideSheet
        visible={isOpen}
        title={field.label}
        options={field.options}
        value={state.value}
        onClose={() => setOpen(false)}
        onConfirm={value => state.onChange(value ?? '')}
      />
    </>
  );
}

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
  return <FormRow {...look(field, state)} content={labelsOf(field.options, state.value)} onPress={choose} />;
}

const choiceRows = {buttons: ButtonsRow, list: ListRow, several: SeveralRow};

function DayRow({field, state}: RowProps<DayField>) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  useOpenSheet(isOpen, close);
  return (
    <>
      <FormRow {...look(field, state)} content={state.value} onPress={() => setOpen(true)} />
      <PickerModal
        isRange={false}
        visible={isOpen}
        title={field.label}
        value={state.value ? toDate(state.value) : undefined}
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

function TextRow({field, state}: RowProps<TextField>) {
  const {label, placeholder = `请输入${label}`, maxLength, isNumber, isDomain} = field;
  const input = (
    <TextInput
      accessibilityLabel={label}
      placeholder={placeholder}
      maxLength={maxLength}
      multiline={field.kind === 'area'}
      keyboardType={isNumber ? 'numeric' : 'default'}
      style={field.kind === 'area' ? styles.area : styles.line}
      value={state.value}
      onChange={state.onChange}
      onBlur={isNumber || isDomain ? state.onBlur : undefined}
    />
  );
  return (
    <FormRow
      {...look(field, state)}
      isTall={field.kind === 'area'}
      right={state.isChecking ? '校验中...' : null}
    >
      {input}
    </FormRow>
  );
}

const buttonLooks = (theme: Theme) =>
  StyleSheet.create({
    chosen: {borderColor: theme.color_brand_primary, backgroundColor: '#F8F7FF'},
    chosenText: {color: theme.color_brand_primary},
  });

const styles = StyleSheet.create({
  buttons: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8},
  button: {
    minWidth: 52,
    paddingHorizontal: 10,
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.grey_2,
    backgroundColor: colors.grey_2,
  },
  buttonText: {fontSize: 13, lineHeight: 28, color: colors.grey_10},
  line: {flex: 1, minWidth: 0},
  area: {flex: 1, minWidth: 0, minHeight: 60, textAlignVertical: 'top'},
  mark: {alignSelf: 'flex-end', marginVertical: 6},
});
