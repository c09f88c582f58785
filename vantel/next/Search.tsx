import {type ReactNode, useState} from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {TextNode} from '../core/children';

import {kit} from './kit';
import {type NextInputProps, TextInput} from './TextInput';
import type {NextTheme} from './tokens';
import {useTheme} from './theme';

export type SearchProps = Omit<
  NextInputProps,
  'value' | 'onChange' | 'onChangeText' | 'onSubmitEditing' | 'clearButtonMode' | 'style'
> & {
  /** The text in the field. If it is given, typing changes nothing until the page passes another one. */
  value?: string;
  onChange?: (text: string) => void;
  onSubmit?: (text: string) => void;
  onCancel?: (text: string) => void;
  showSearchIcon?: boolean;
  /** Without it, the clear button is shown as long as there is a text. */
  showClearButton?: boolean;
  showCancelButton?: boolean;
  cancelText?: string;
  /** Replaces the search icon. */
  prefix?: ReactNode;
  prefixDivider?: boolean;
  suffix?: ReactNode;
  inputStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
  searchIconStyle?: StyleProp<ViewStyle>;
  clearIconStyle?: StyleProp<ViewStyle>;
};

/** A press on a button beside the text doesn't close the keyboard. */
const keepFocus = {onMouseDown: (event: Event) => event.preventDefault()} as PressableProps;

const {classOf, Icon} = kit;

export function Search({
  value,
  onChange,
  onSubmit,
  onCancel,
  showSearchIcon = false,
  disabled = false,
  showClearButton,
  showCancelButton = false,
  cancelText = '取消',
  prefix,
  prefixDivider = false,
  suffix,
  inputStyle,
  containerStyle,
  contentStyle,
  cancelTextStyle,
  searchIconStyle,
  clearIconStyle,
  className,
  ...input
}: SearchProps) {
  const looks = useTheme(searchLooks);
  const [typed, setTyped] = useState('');
  const text = value ?? typed;
  const canClear = showClearButton ?? (text !== '' && !disabled);

  const change = (next: string) => {
    onChange?.(next);
    setTyped(next);
  };

  return (
    <View style={[classOf('search', className), looks.bar, containerStyle]}>
      <View style={[classOf('search-content'), looks.field, contentStyle]}>
        {prefix !== undefined && prefix !== null ? (
          <TextNode style={looks.prefix}>{prefix}</TextNode>
        ) : (
          showSearchIcon && (
            <View style={[classOf('search-search'), searchIconStyle]}>
              <Icon
                name="search"
                size={16}
                color={(disabled ? looks.disabled : looks.faint).color}
                style={classOf('search-search-icon')}
              />
            </View>
          )
        )}
        {prefix && prefixDivider ? <View style={[classOf('search-prefix-divider'), looks.divider]} /> : null}
        <TextInput
          {...input}
          className="vantel-search-input"
          disabled={disabled}
          value={text}
          style={[looks.input, inputStyle]}
          onChange={change}
          onSubmitEditing={() => onSubmit?.(text)}
        />
        {canClear && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="清除"
            disabled={disabled}
            hitSlop={8}
            style={[classOf('search-clear'), clearIconStyle]}
            onPress={() => change('')}
            {...keepFocus}
          >
            <Icon
              name="close-filled"
              size={16}
              color={looks.faint.color}
              style={classOf('search-clear-icon')}
            />
          </Pressable>
        )}
        <TextNode style={looks.prefix}>{suffix}</TextNode>
      </View>
      {showCancelButton && (
        <Pressable
          accessibilityRole="button"
          disabled={disabled}
          style={classOf('search-cancel')}
          onPress={() => onCancel?.(text)}
          {...keepFocus}
        >
          <TextNode
            style={[classOf('search-cancel-text'), looks.cancel, disabled && looks.disabled, cancelTextStyle]}
          >
            {cancelText}
          </TextNode>
        </Pressable>
      )}
    </View>
  );
}

const searchLooks = (theme: NextTheme) => ({
  ...StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_md,
      paddingVertical: theme.padding_sm,
      backgroundColor: theme.color_bg_white,
    },
    field: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_sm,
      height: 36,
      paddingHorizontal: theme.padding_md,
      borderRadius: 18,
      backgroundColor: theme.color_bg_normal,
    },
    divider: {width: 1, height: 14, backgroundColor: theme.color_divider_normal},
    input: {flex: 1, height: '100%', minWidth: 0, padding: 0, ...theme.font_base},
    prefix: {...theme.font_base, color: theme.color_text_base},
    cancel: {...theme.font_base, color: theme.color_text_secondary},
  }),
  faint: {color: theme.color_text_placeholder},
  disabled: {color: theme.color_text_disabled},
});
