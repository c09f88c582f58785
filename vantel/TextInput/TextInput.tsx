import {type KeyboardTypeOptions, StyleSheet} from 'react-native';
import {InputField, type InputFieldProps} from '../core/InputField';
import {phoneDigits} from './phoneNumber';

export type TextInputProps = Omit<InputFieldProps, 'value' | 'keyboardType'> & {
  /** The text in the field. The page has to store what `onChange` gives, and pass it back. */
  value?: string | null;
  onChange?: (text: string) => void;
  disabled?: boolean;
  /** "numeric" is for amounts: it has a point. "phone" takes digits and shows them in groups. */
  keyboardType?: KeyboardTypeOptions | 'phone';
};

const PHONE_LENGTH = 11;

const forDigits: readonly unknown[] = ['numeric', 'decimal-pad', 'number-pad'];

/** Chinese keyboards write wide digits and their own full stop; a pasted amount may come with its sign. */
const plain = (typed: string) => typed.normalize('NFKC').replaceAll('。', '.').replaceAll('¥', '');

const grouped = (digits: string) =>
  [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7, 11)].join(' ').trim();

export function TextInput({
  value,
  disabled = false,
  editable = !disabled,
  keyboardType,
  maxLength,
  placeholderTextColor = '#D0CFD7',
  style,
  onChange,
  onChangeText,
  onSubmitEditing,
  ...props
}: TextInputProps) {
  const isPhone = keyboardType === 'phone';
  const text = typeof value === 'string' ? value : '';
  const clean = (typed: string) => {
    const bare = typed.replace(/^\u200B+/, '');
    if (!isPhone) return forDigits.includes(keyboardType) ? plain(bare) : bare;
    const digits = phoneDigits(typed);
    // Checked here, because the browser would count the separators of a pasted number as characters, and cut off its
    // end.
    if (maxLength !== undefined || digits.length <= PHONE_LENGTH) return digits;
    return text.length === PHONE_LENGTH ? text : digits.slice(0, PHONE_LENGTH);
  };

  return (
    <InputField
      {...props}
      value={isPhone && text.length > 3 ? grouped(text) : text}
      editable={editable}
      keyboardType={isPhone ? 'number-pad' : keyboardType === 'numeric' ? 'decimal-pad' : keyboardType}
      maxLength={maxLength}
      placeholderTextColor={placeholderTextColor}
      style={[styles.field, style]}
      onChangeText={typed => {
        const cleaned = clean(typed);
        onChange?.(cleaned);
        onChangeText?.(cleaned);
      }}
      onSubmitEditing={event => {
        event.nativeEvent.text = clean(event.nativeEvent.text);
        onSubmitEditing?.(event);
      }}
    />
  );
}

const styles = StyleSheet.create({
  // `minWidth`, because a browser's field is otherwise at least about twenty characters wide.
  field: {minWidth: 0, padding: 0, fontSize: 15, color: '#34333B'},
});
