import {useState} from 'react';
import {sameContent} from 'vantel/inner';

/**
 * The choice in an open picker until the user confirms it. It begins with `value` at each opening, and again when the
 * content of `value` changes; a new list with the same content takes no tick away.
 */
export function useDraft<Value>(value: Value, isOpen: boolean) {
  const [draft, setDraft] = useState(value);
  const [seen, setSeen] = useState({value, isOpen});
  const isNew = !sameContent(seen.value, value);
  if (isNew || seen.isOpen !== isOpen) {
    setSeen({value, isOpen});
    if (isNew || isOpen) setDraft(value);
  }
  return [draft, setDraft] as const;
}
