import {Pressable, StyleSheet} from 'react-native';
import {fonts, Icon, Text, TextInput, type TextInputProps, type Theme, useTheme, View} from 'vantel';

export type SearchInputBarProps = Pick<TextInputProps, 'autoFocus' | 'getRef' | 'onFocus' | 'placeholder'> & {
  value: string;
  /** Called at each keystroke, and with an empty text after the cross. */
  onChange: (text: string) => void;
  onSearch: (text: string) => void;
  /** Called when the cross is pressed. */
  onCancel?: () => void;
  back: () => void;
  /** Names the searched part of the library, before the text. */
  prefix?: string;
  /** Always shows the cross; otherwise only beside a text. */
  hasCross?: boolean;
};

/** The header of a page that searches: the way back, and a field that doesn't change the typed text. */
export function SearchInputBar({
  value,
  onChange,
  onSearch,
  onCancel,
  back,
  prefix,
  placeholder = '请输入',
  hasCross = true,
  ...input
}: SearchInputBarProps) {
  const looks = useTheme(barLooks);
  const clear = () => {
    onCancel?.();
    onChange('');
  };
  return (
    <View style={looks.bar}>
      <Pressable accessibilityRole="button" accessibilityLabel="返回" hitSlop={10} onPress={back}>
        <Icon name="left" size="md" />
      </Pressable>
      <View style={looks.box}>
        <Icon name="search" size={16} color={looks.icon.color} />
        {!!prefix && (
          <>
            <Text style={looks.prefix}>{prefix}</Text>
            <View style={looks.divider} />
          </>
        )}
        <TextInput
          {...input}
          value={value}
          placeholder={placeholder}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          style={looks.input}
          onChange={onChange}
          onSubmitEditing={({nativeEvent}) => onSearch(nativeEvent.text)}
        />
        {(hasCross || value !== '') && (
          <Pressable accessibilityRole="button" accessibilityLabel="清除" hitSlop={10} onPress={clear}>
            <Icon name="close-filled" size={16} color={looks.cross.color} />
          </Pressable>
        )}
      </View>
    </View>
  );
}

const barLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    bar: {flexDirection: 'row', alignItems: 'center', gap: 8, height: 52, paddingHorizontal: 12},
    box: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: 36,
      paddingHorizontal: 12,
      borderRadius: 18,
      backgroundColor: theme.grey_2,
    },
    prefix: {...fonts.h5, color: theme.color_text_title},
    divider: {width: 1, height: 14, backgroundColor: theme.grey_6},
    input: {flex: 1, minWidth: 0, height: 36, fontSize: 14},
  }),
  icon: {color: theme.grey_9},
  cross: {color: theme.grey_7},
});
