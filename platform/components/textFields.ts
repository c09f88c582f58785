import type {TextInput} from 'react-native';
import {isSafari} from '../device/isSafari';
import {elementOf} from '../dom/webStyle';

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

/** Milliseconds for choosing a word. Some keyboards compose also those that stay as they are typed. */
const TO_CHOOSE = 1500;

/**
 * Milliseconds after which a typed text may be searched for: `pause`, or more if its letters may still become another word,
 * as those of Chinese keyboards do. Asks about the event that is being handled.
 */
export function pauseAfterTyping(pause: number): number {
  const {isComposing, data} = (window.event ?? {}) as Partial<InputEvent>;
  return isComposing && /[a-z]/i.test(data ?? '') ? Math.max(pause, TO_CHOOSE) : pause;
}
