import {type Ref, useImperativeHandle, useState} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';
import {Text, TextInput, type TextInputProps, type Theme, useTheme, View} from 'vantel';
import {webStyle} from 'vantel/inner';

export type PromptInputHandle = {getText(): string; setText(text: string): void};

type PromptInputProps = {
  message: string;
  defaultValue?: string;
  onChange?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  messageTextStyle?: StyleProp<TextStyle>;
  inputProps?: TextInputProps;
  ref?: Ref<PromptInputHandle>;
};

/** A dialog's text field, which keeps its text itself. The dialog reads it when a button is pressed. */
export function PromptInput(props: PromptInputProps) {
  const {message, defaultValue = '', onChange, style, messageTextStyle, inputProps, ref} = props;
  const looks = useTheme(promptLooks);
  const [text, setText] = useState(defaultValue);
  useImperativeHandle(ref, () => ({getText: () => text, setText}), [text]);
  return (
    <View style={[looks.box, style]}>
      <Text style={[looks.message, messageTextStyle]}>{message}</Text>
      <TextInput
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        accessibilityLabel={message}
        {...inputProps}
        value={text}
        style={[looks.field, inputProps?.style]}
        onChangeText={undefined}
        onChange={typed => {
          setText(typed);
          onChange?.(typed);
          inputProps?.onChangeText?.(typed);
        }}
      />
    </View>
  );
}

const promptLooks = (theme: Theme) =>
  StyleSheet.create({
    box: {gap: 8, padding: 16},
    message: webStyle({color: theme.color_text_placeholder, fontSize: 12, wordBreak: 'break-all'}),
    field: {
      height: 40,
      paddingHorizontal: 10,
      borderWidth: 1,
      borderColor: theme.color_divider_line,
      borderRadius: theme.border_radius_sm,
    },
  });
