import type {TextInput} from 'react-native';
import {elementOf} from './webStyle';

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
