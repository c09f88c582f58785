import type {TextInput} from 'react-native';
import {isSafari} from './isSafari';
import {elementOf} from './webStyle';

/**
 * The points by which iPhones indent the text of a field with several lines on both sides. A copy of the text breaks at
 * the same places only with them.
 */
export const fieldIndent = isSafari && navigator.maxTouchPoints > 0 ? 3 : 0;

/**
 * Calls `erased` for the backspace key in an empty field. A phone's keyboard doesn't tell which key was pressed, and an
 * empty field has no change to report. The result removes the listener.
 */
export function onEmptyErased(field: TextInput | null, erased: () => void): () => void {
  const input = elementOf<HTMLInputElement | null>(field);
  const hear = ({inputType}: InputEvent) => {
    if (inputType === 'deleteContentBackward' && input?.value === '') erased();
  };
  input?.addEventListener('beforeinput', hear);
  return () => input?.removeEventListener('beforeinput', hear);
}

/**
 * Whether the letters that are being typed may still become another word, as those of Chinese keyboards do. `end` is called
 * once they have. Asks about the event that is being handled.
 */
export function isComposing(end: () => void): boolean {
  const typing = window.event as InputEvent | undefined;
  if (!typing?.isComposing) return false;
  typing.target?.addEventListener('compositionend', end, {once: true});
  return true;
}
