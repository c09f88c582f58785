import {Pressable, StyleSheet} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';

export type PickerFieldProps<Value> = {
  value?: Value;
  valueFormat: (value: Value | undefined) => string;
  placeholder?: string;
  onPress?: () => void;
};

/** A field whose value is chosen elsewhere. */
export function PickerField<Value>({
  value,
  valueFormat,
  placeholder = '请选择',
  onPress,
}: PickerFieldProps<Value>) {
  const looks = useTheme(fieldLooks);
  const text = valueFormat(value);
  return (
    <Pressable accessibilityRole="button" style={looks.field} onPress={onPress}>
      <Text numberOfLines={1} style={[looks.text, text === '' && looks.placeholder]}>
        {text || placeholder}
      </Text>
      <Icon name="right" size={16} color="#D0CFD7" />
    </Pressable>
  );
}

const fieldLooks = (theme: Theme) =>
  StyleSheet.create({
    field: {flexDirection: 'row', alignItems: 'center', gap: 4},
    text: {flex: 1, color: theme.color_text_title, fontSize: 15, lineHeight: 21},
    placeholder: {color: '#D0CFD7'},
  });
