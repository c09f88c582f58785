import {Field, type FieldProps, TextRow, type TextRowProps} from '@library/shared/forms';

type Props<Values extends object, Name extends keyof Values> = Omit<FieldProps<Values, Name>, 'children'> &
  Omit<TextRowProps, 'value' | 'onChange' | 'onBlur'> & {
    /** Called when the user has left the field. */
    onLeft?: () => void;
  };

export const InputForm = <Values extends object, Name extends keyof Values>({
  form,
  name,
  rules,
  onLeft,
  ...row
}: Props<Values, Name>) => (
  <Field form={form} name={name} rules={rules}>
    {field => (
      <TextRow
        alignRight
        {...row}
        {...field}
        value={field.value as string}
        onChange={text => field.onChange(text as Values[Name])}
        onBlur={() => {
          field.onBlur();
          onLeft?.();
        }}
      />
    )}
  </Field>
);
