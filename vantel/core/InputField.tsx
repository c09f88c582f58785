import {elementOf} from '@platform/dom/webStyle';
import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import {TextInput, type TextInputProps} from 'react-native';

export type InputFieldProps = Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText'> & {
  value: string;
  onChangeText?: (text: string) => void;
  /** Called once, with the platform's text field. */
  getRef?: (input: TextInput) => void;
};

type Typed = {text: string; lettersBefore: number; isComposing: boolean};

/** While an amount is typed, blanks and commas are added and removed, so they don't count. */
const separatorsOf = (text: string) => (/^[\d\s.,-]*$/.test(text) ? /[\s,]/g : /\s/g);

const typedIn = ({value, selectionStart}: HTMLInputElement, isComposing: boolean): Typed => ({
  text: value,
  lettersBefore: value.slice(0, selectionStart ?? value.length).replace(separatorsOf(value), '').length,
  isComposing,
});

/** The cursor's position after so many characters, without counting separators. */
function cursorAfter(letters: number, text: string): number {
  const separators = separatorsOf(text);
  let at = 0;
  for (let left = letters; left > 0 && at < text.length; at++)
    left -= text.charAt(at).replace(separators, '').length;
  return at;
}

/**
 * The platform's text field with the page's text. While an input method composes a word, the text isn't set, because
 * that would break the word off. If the page changes the typed text, the cursor stays behind the same character instead
 * of jumping to the end.
 */
export function InputField({value, onChangeText, getRef, blurOnSubmit, ...props}: InputFieldProps) {
  const input = useRef<TextInput>(null);
  const [typed, setTyped] = useState<Typed>();
  const [last, setLast] = useState({value, typed});
  if (last.value !== value || last.typed !== typed) {
    setLast({value, typed});
    // The page has emptied the field, for example by a button that clears it. That ends the composed word, too.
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
    // Fields for email addresses have no cursor that can be set.
    if (!typed || element.value === typed.text || element.selectionStart === null) return;
    const at = cursorAfter(typed.lettersBefore, element.value);
    element.setSelectionRange(at, at);
  }, [typed]);

  return (
    <TextInput
      {...props}
      // `blurOnSubmit` under its new name, which the platform's types don't have yet.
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
