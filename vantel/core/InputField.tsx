import {elementOf} from '@platform/webStyle';
import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import {TextInput, type TextInputProps} from 'react-native';

export type InputFieldProps = Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText'> & {
  value: string;
  onChangeText?: (text: string) => void;
  /** Called once with the platform's field. */
  getRef?: (input: TextInput) => void;
};

type Typed = {text: string; lettersBefore: number; isComposing: boolean};

/** Blanks and the commas of an amount come and go while it is typed. */
const separatorsOf = (text: string) => (/^[\d\s.,-]*$/.test(text) ? /[\s,]/g : /\s/g);

const typedIn = ({value, selectionStart}: HTMLInputElement, isComposing: boolean): Typed => ({
  text: value,
  lettersBefore: value.slice(0, selectionStart ?? value.length).replace(separatorsOf(value), '').length,
  isComposing,
});

/** Where the cursor stands after so many letters, blanks and commas not counted. */
function cursorAfter(letters: number, text: string): number {
  const separators = separatorsOf(text);
  let at = 0;
  for (let left = letters; left > 0 && at < text.length; at++)
    left -= text.charAt(at).replace(separators, '').length;
  return at;
}

/**
 * The platform's text field, showing what its owner says. While an input method composes a word it is left alone,
 * since a text set from outside breaks the word off; and where the owner shows something else than was typed, the
 * cursor stays behind the same letter instead of jumping to the end.
 */
export function InputField({value, onChangeText, getRef, blurOnSubmit, ...props}: InputFieldProps) {
  const input = useRef<TextInput>(null);
  const [typed, setTyped] = useState<Typed>();
  const [last, setLast] = useState({value, typed});
  if (last.value !== value || last.typed !== typed) {
    setLast({value, typed});
    // Emptied without a keystroke, as by the button that clears a search: that ends the word, too.
    if (value === '' && last.typed === typed) setTyped(undefined);
  }

  const tellRef = useEffectEvent(() => input.current && getRef?.(input.current));
  useLayoutEffect(() => void tellRef(), []);

  useEffect(() => {
    const element = elementOf<HTMLInputElement>(input.current);
    const finish = () => setTyped(typedIn(element, false));
    element.addEventListener('compositionend', finish);
    return () => element.removeEventListener('compositionend', finish);
  }, []);

  useLayoutEffect(() => {
    const element = elementOf<HTMLInputElement>(input.current);
    // Fields for e-mail addresses have no cursor to set.
    if (!typed || element.value === typed.text || element.selectionStart === null) return;
    const at = cursorAfter(typed.lettersBefore, element.value);
    element.setSelectionRange(at, at);
  }, [typed]);

  return (
    <TextInput
      {...props}
      // The platform's newer word for it, which its types don't know yet.
      {...(blurOnSubmit === false && {submitBehavior: 'submit'})}
      ref={input}
      value={typed?.isComposing ? typed.text : value}
      onChange={({nativeEvent}) => {
        const {isComposing = false} = nativeEvent as unknown as InputEvent;
        setTyped(typedIn(elementOf<HTMLInputElement>(input.current), isComposing));
        onChangeText?.(nativeEvent.text);
      }}
    />
  );
}
