import {useState} from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import {Text} from '../basics/Text';
import type {TextInputProps} from '../TextInput/TextInput';
import {searchLooks} from './searchLooks';
import type {Kit} from '../core/kit';

export type SearchProps = Omit<
  TextInputProps,
  'value' | 'onChange' | 'onChangeText' | 'onSubmitEditing' | 'clearButtonMode' | 'style'
> & {
  value?: string;
  /** Takes from the typed or pasted text what the field accepts, such as its digits. */
  clean?: (text: string) => string;
  /** Gets the trimmed text at each change. */
  onChange?: (text: string) => void;
  onSubmit?: (text: string) => void;
  onCancel?: (text: string) => void;
  showSearchIcon?: boolean;
  showCancelButton?: boolean;
  cancelText?: string;
  clearButtonMode?: 'always' | 'while-editing' | 'never' | (string & {});
  inputStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
  searchIconStyle?: StyleProp<ViewStyle>;
  clearIconStyle?: StyleProp<ViewStyle>;
};

const asItIs = (text: string) => text;

/**
 * Without this, a press on the button takes the focus from the field, and the button may disappear before the press
 * ends.
 */
const keepFocus = {onMouseDown: (event: Event) => event.preventDefault()} as PressableProps;

export const makeSearch = ({useTheme, Icon, TextInput}: Kit<'TextInput'>) =>
  function Search({
    value = '',
    clean = asItIs,
    onChange,
    onSubmit,
    onCancel,
    showSearchIcon = false,
    showCancelButton = false,
    cancelText,
    clearButtonMode = 'always',
    inputStyle,
    containerStyle,
    cancelTextStyle,
    searchIconStyle,
    clearIconStyle,
    onBlur,
    ...input
  }: SearchProps) {
    const looks = useTheme(searchLooks);
    const clearsAtRest = !['', 'never', 'while-editing'].includes(clearButtonMode);
    const clearsWhileTyping = clearButtonMode === 'always' || clearButtonMode === 'while-editing';
    const [isTyping, setTyping] = useState(false);
    const [typed, setTyped] = useState('');
    const [lastValue, setLastValue] = useState(value);
    if (value !== lastValue) {
      setLastValue(value);
      // The page has emptied the field, so the typed text goes, too.
      if (value === '' && typed.trim() !== '') setTyped('');
    }
    // `value` is trimmed. The field shows the typed text as long as that is the only difference, or no blank could be
    // typed between two words.
    const text = value === '' || typed.trim() === value ? typed : value;
    const canClear = text !== '' && (isTyping ? clearsWhileTyping : clearsAtRest);

    const change = (written: string) => {
      const next = clean(written);
      setTyped(next);
      setTyping(true);
      onChange?.(next.trim());
    };

    return (
      <View style={[looks.container, containerStyle]}>
        <View style={looks.inpContent}>
          {showSearchIcon && (
            <View style={[looks.iconStyle, searchIconStyle]}>
              <Icon name="search" size={16} color="#96959D" />
            </View>
          )}
          <TextInput
            {...input}
            value={text}
            style={[
              looks.input,
              !showSearchIcon && looks.noSearchIcon,
              canClear && looks.clearButtonInput,
              inputStyle,
            ]}
            onChange={change}
            onSubmitEditing={() => onSubmit?.(text.trim())}
            onBlur={event => {
              if (value !== '') setTyping(false);
              onBlur?.(event);
            }}
          />
          {canClear && (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel="清除"
              style={[looks.clearButtonIcon, clearIconStyle]}
              onPress={() => change('')}
              {...keepFocus}
            >
              <Icon name="close-filled" size={16} color="#D0CFD7" />
            </Pressable>
          )}
        </View>
        {showCancelButton && (
          <TouchableOpacity
            accessibilityRole="button"
            style={looks.cancelView}
            onPress={() => onCancel?.(text.trim())}
          >
            <Text style={[looks.cancelText, cancelTextStyle]}>{cancelText}</Text>
          </TouchableOpacity>
        )}
      </View>
    );
  };
