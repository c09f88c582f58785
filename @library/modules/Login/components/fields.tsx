import {Path, Svg} from '@platform/components/svg';
import {type ReactNode, useState} from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type ViewStyle,
} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import {phoneDigits} from 'vantel/inner';

type FieldProps = TextInputProps & {
  before?: ReactNode;
  after?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
};

const Field = ({before, after, containerStyle, ...input}: FieldProps) => (
  <View style={[styles.field, containerStyle]}>
    {before}
    <TextInput
      // Names and passwords are no words, also while a password is shown.
      autoCapitalize="none"
      autoCorrect={false}
      placeholderTextColor={colors.grey_8}
      selectionColor={colors.primary_6}
      // Without it phones offer the next field there, whatever that is.
      {...(input.onSubmitEditing && {returnKeyType: 'go'})}
      {...input}
      style={styles.input}
    />
    {after}
  </View>
);

export type LoginFieldProps = {
  value: string;
  placeholder?: string;
  onTextChange: (text: string) => void;
  onSubmit?: () => void;
  autoComplete?: TextInputProps['autoComplete'];
  containerStyle?: StyleProp<ViewStyle>;
};

export const LoginInput = ({onTextChange, onSubmit, ...field}: LoginFieldProps) => (
  <Field onChangeText={onTextChange} onSubmitEditing={onSubmit} {...field} />
);

const OPEN_EYE =
  'M2.5 12S6 5.8 12 5.8 21.5 12 21.5 12 18 18.2 12 18.2 2.5 12 2.5 12ZM12 14.8a2.8 2.8 0 1 0 0-5.6 2.8 2.8 0 0 0 0 5.6Z';
const CLOSED_EYE =
  'M3 10c2.5 3.5 5.5 5 9 5s6.5-1.5 9-5M5.5 13.5L4 16M9.5 15l-.8 2.8M14.5 15l.8 2.8M18.5 13.5L20 16';

export function PasswordInput({onTextChange, onSubmit, ...field}: LoginFieldProps) {
  const [isMasked, setMasked] = useState(true);
  const eye = (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isMasked ? '显示密码' : '隐藏密码'}
      hitSlop={10}
      onPress={() => setMasked(!isMasked)}
    >
      <Svg width={22} height={22} viewBox="0 0 24 24">
        <Path d={isMasked ? CLOSED_EYE : OPEN_EYE} fill="none" stroke={colors.grey_9} strokeWidth={1.6} />
      </Svg>
    </Pressable>
  );
  return (
    <Field
      autoComplete="password"
      secureTextEntry={isMasked}
      onChangeText={onTextChange}
      onSubmitEditing={onSubmit}
      after={eye}
      {...field}
    />
  );
}

export type PhoneInputProps = {
  phoneNumber: string;
  placeholder?: string;
  onTextChange: (text: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
};

export const PhoneInput = ({phoneNumber, onTextChange, ...field}: PhoneInputProps) => (
  <Field
    value={phoneNumber}
    autoComplete="tel"
    inputMode="numeric"
    onChangeText={text => onTextChange(phoneDigits(text))}
    before={<Text style={styles.country}>+86</Text>}
    after={
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="清除"
        hitSlop={10}
        onPress={() => onTextChange('')}
      >
        {phoneNumber !== '' && <Icon name="close-filled" size={16} color={colors.grey_8} />}
      </Pressable>
    }
    {...field}
  />
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: colors.grey_1,
  },
  input: {flex: 1, height: 48, color: colors.grey_11, fontSize: 16},
  country: {marginRight: 12, color: colors.grey_11, fontSize: 16},
});
