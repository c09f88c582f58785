import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Text, TextInput, type TextInputProps, type Theme, useTheme, View} from 'vantel';
import {fieldIndent} from 'vantel/inner';

export type GrowingInputProps = Omit<TextInputProps, 'value' | 'style' | 'multiline'> & {
  value: string | undefined;
  /** May set `minHeight` and `maxHeight`. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A text field of several lines that grows with its text: an invisible copy of the text gives the field its height. */
export function GrowingInput({value = '', style, textStyle, ...input}: GrowingInputProps) {
  const looks = useTheme(inputLooks);
  return (
    <View style={[looks.room, style]}>
      <Text aria-hidden style={[looks.text, textStyle, looks.measure]}>{`${value}\u200B`}</Text>
      <TextInput {...input} multiline value={value} style={[looks.text, textStyle, looks.field]} />
    </View>
  );
}

const inputLooks = (theme: Theme) =>
  StyleSheet.create({
    room: {flex: 1, overflow: 'hidden'},
    text: {
      fontSize: theme.font_size_base,
      lineHeight: theme.line_height_base,
      color: theme.color_text_title,
    },
    measure: {opacity: 0, paddingHorizontal: fieldIndent},
    field: {...StyleSheet.absoluteFillObject, height: '100%'},
  });
