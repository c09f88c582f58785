import {Field, type FieldProps} from '@library/shared/forms';
import {FormRow} from '@library/shared/ui';
import {TextInput, type TextInputProps} from 'vantel';

type Props<Values extends object, Name extends keyof Values> = Omit<FieldProps<Values, Name>, 'children'> &
  Pick<TextInputProps, 'keyboardType' | 'maxLength' | 'multiline' | 'placeholder'> & {
    label: string;
    labelWidth?: number;
    required?: boolean;
    /** The user has left it. */
    onLeft?: () => void;
  };

/** A text of a form, in a row of its own. */
export const InputForm = <Values extends object, Name extends keyof Values>({
  label,
  labelWidth,
  required = false,
  placeholder = '请输入',
  form,
  name,
  rules,
  onLeft,
  ...input
}: Props<Values, Name>) => (
  <Field form={form} name={name} rules={rules}>
    {({value, onChange, fault, isChecking, onBlur}) => (
      <FormRow
        label={label}
        labelWidth={labelWidth}
        required={required}
        isTall={input.multiline}
        right={isChecking ? '校验中...' : null}
        warning={fault}
      >
        <TextInput
          {...input}
          accessibilityLabel={label}
          placeholder={placeholder}
          style={{flex: 1, textAlign: 'right'}}
          value={value as string}
          onChange={text => onChange(text as Values[Name])}
          onBlur={() => {
            onBlur();
            onLeft?.();
          }}
        />
      </FormRow>
    )}
  </Field>
);
