import {onEmptyErased} from '@platform/components/textFields';
import {useEffect, useRef, useState} from 'react';
import {Keyboard, Pressable, type StyleProp, StyleSheet, TextInput, type ViewStyle} from 'react-native';
import {colors} from 'vantel';
import {boxToFocus, emptyBoxes, typeInto} from './codeBoxes';

export type CodeInputProps = {
  length?: number;
  autoFocus?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Called with a complete code and a function that empties the boxes. */
  submit: (code: string, clear: () => void) => void;
};

/** A box for each digit. A code that is pasted, or filled in by the phone, is spread over them. */
export function CodeInput({length = 6, autoFocus = false, containerStyle, submit}: CodeInputProps) {
  const [boxes, setBoxes] = useState(() => emptyBoxes(length));
  const fields = useRef<(TextInput | null)[]>([]);

  useEffect(() => {
    if (autoFocus) fields.current[0]?.focus();
  }, [autoFocus]);

  const clear = () => {
    setBoxes(emptyBoxes(length));
    fields.current[0]?.focus();
  };

  function type(at: number, typed: string) {
    if (!typed) return;
    const {boxes: next, reached} = typeInto(boxes, at, typed);
    setBoxes(next);
    if (reached < length - 1) return fields.current[reached + 1]?.focus();
    if (next.includes('')) return fields.current[boxToFocus(next)]?.focus();
    Keyboard.dismiss();
    fields.current[length - 1]?.blur();
    submit(next.join(''), clear);
  }

  function erase(at: number) {
    setBoxes(boxes.map((old, box) => (box === at ? '' : old)));
    if (at > 0) fields.current[at - 1]?.focus();
  }

  return (
    <Pressable
      accessible={false}
      style={[styles.row, containerStyle]}
      onPress={() => fields.current[boxToFocus(boxes)]?.focus()}
    >
      {boxes.map((digit, at) => (
        <TextInput
          key={at}
          ref={field => {
            fields.current[at] = field;
            return onEmptyErased(field, () => erase(at));
          }}
          accessibilityLabel={`第${at + 1}位`}
          autoComplete={at === 0 ? 'sms-otp' : 'off'}
          inputMode="numeric"
          style={[styles.box, digit !== '' && styles.filled]}
          value={digit}
          onChangeText={text => (text ? type(at, text) : erase(at))}
          onKeyPress={event => {
            if (event.nativeEvent.key !== 'Backspace') return;
            // Otherwise the key would also delete the digit in the box that gets the focus.
            event.preventDefault();
            erase(at);
          }}
        />
      ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between', gap: 4},
  box: {
    flexShrink: 1,
    width: 48,
    minWidth: 0,
    height: 48,
    borderWidth: 1,
    borderColor: colors.grey_5,
    borderRadius: 8,
    color: colors.grey_11,
    fontSize: 22,
    textAlign: 'center',
  },
  filled: {borderColor: colors.primary_6},
});
