import {Field, type FieldProps, GrowingInput} from '@library/shared/forms';
import {FormRow} from '@library/shared/ui';
import {StyleSheet} from 'react-native';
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
  multiline: isGrowing = false,
  placeholder = '请输入',
  form,
  name,
  rules,
  onLeft,
  ...rest
}: Props<Values, Name>) => (
  <Field form={form} name={name} rules={rules}>
    {({value, onChange, fault, isChecking, onBlur}) => {
      const input = {
        ...rest,
        placeholder,
        accessibilityLabel: label,
        value: value as string,
        onChange: (text: string) => onChange(text as Values[Name]),
        onBlur() {
          onBlur();
          onLeft?.();
        },
      };
      return (
        <FormRow
          label={label}
          labelWidth={labelWidth}
          required={required}
          isTall={isGrowing}
          right={isChecking ? '校验中...' : null}
          warning={fault}
        >
          {isGrowing ? (
            <GrowingInput {...input} textStyle={styles.text} />
          ) : (
            <TextInput {...input} style={[styles.field, styles.text]} />
          )}
        </FormRow>
      );
    }}
  </Field>
);

const styles = StyleSheet.create({field: {flex: 1}, text: {textAlign: 'right'}});
