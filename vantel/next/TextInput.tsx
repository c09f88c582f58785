import {StyleSheet, type TextStyle} from 'react-native';
import {TextInput as PlainInput, type TextInputProps} from '../TextInput/TextInput';
import {kit} from './kit';
import {useTheme} from './theme';
import type {NextTheme} from './tokens';

export type NextInputProps = TextInputProps & {className?: string};

export function TextInput({disabled = false, style, className, ...props}: NextInputProps) {
  const looks = useTheme(inputLooks);
  return (
    <PlainInput
      placeholderTextColor={(disabled ? looks.disabled : looks.placeholder).color}
      {...props}
      disabled={disabled}
      style={[kit.classOf('input', className) as TextStyle, looks.field, disabled && looks.disabled, style]}
    />
  );
}

const inputLooks = (theme: NextTheme) => ({
  ...StyleSheet.create({field: {color: theme.color_text_base}}),
  placeholder: {color: theme.color_text_placeholder},
  disabled: {color: theme.color_text_disabled},
});
