import type {TextInput} from 'react-native';
import {elementOf} from './webStyle';

/**
 * Tells of the backspace key in an empty field: a phone's keyboard doesn't name its keys, and there is nothing to
 * change. Returns what ends it.
 */
export function onEmptyErased(field: TextInput | null, erased: () => void): () => void {
  const input = elementOf<HTMLInputElement | null>(field);
  const hear = ({inputType}: InputEvent) => {
    if (inputType === 'deleteContentBackward' && input?.value === '') erased();
  };
  input?.addEventListener('beforeinput', hear);
  return () => input?.removeEventListener('beforeinput', hear);
}
