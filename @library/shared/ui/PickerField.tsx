import {type Insets, Pressable, type StyleProp, StyleSheet, type TextStyle} from 'react-native';
import {Icon, Text, type Theme, useTheme} from 'vantel';

export type PickerFieldProps = {
  /** The text of the chosen value. */
  text?: string;
  placeholder?: string;
  disabled?: boolean;
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  /** How far a press may be beside the field, such as on the label of the form's row. */
  hitSlop?: Insets;
  onPress?: () => void;
};

/** A field that shows a chosen value. A press lets its page open the options. */
export function PickerField({
  text = '',
  placeholder = '请选择',
  disabled = false,
  numberOfLines = 1,
  textStyle,
  hitSlop,
  onPress,
}: PickerFieldProps) {
  const looks = useTheme(fieldLooks);
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={hitSlop}
      style={looks.field}
      onPress={onPress}
    >
      <Text
        numberOfLines={numberOfLines}
        style={[looks.text, textStyle, (text === '' || disabled) && looks.faint]}
      >
        {text || placeholder}
      </Text>
      <Icon name="right" size={18} color={looks.arrow.color} />
    </Pressable>
  );
}

const fieldLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    field: {flexDirection: 'row', alignItems: 'center', gap: theme.padding_xxs},
    text: {flex: 1, color: theme.color_text_title, fontSize: 15, lineHeight: 21},
    faint: {color: theme.grey_7},
  }),
  arrow: {color: theme.grey_7},
});
