import {StyleSheet} from 'react-native';
import {Text, TextInput, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';

type CountedInputProps = {
  label: string;
  value: string;
  placeholder: string;
  maxLength: number;
  onChange: (text: string) => void;
};

/** Several lines to write in, and how many characters they hold. */
export function CountedInput({label, value, maxLength, ...input}: CountedInputProps) {
  const looks = useTheme(inputLooks);
  return (
    <View style={looks.box}>
      <TextInput
        {...input}
        multiline
        accessibilityLabel={label}
        value={value}
        maxLength={maxLength}
        style={looks.field}
      />
      <Text style={looks.count}>{`${value.length}/${maxLength}`}</Text>
    </View>
  );
}

const inputLooks = (theme: Theme) =>
  StyleSheet.create({
    box: {paddingVertical: theme.padding_md},
    // The field grows with its text.
    field: webStyle({minHeight: 83, textAlignVertical: 'top', fieldSizing: 'content'}),
    count: {
      textAlign: 'right',
      color: theme.color_text_placeholder,
      fontSize: theme.font_size_tip,
      lineHeight: theme.line_height_tip,
    },
  });
