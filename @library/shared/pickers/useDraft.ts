import {useState} from 'react';
import {sameContent} from 'vantel/inner';

/**
 * What the user changes in an open picker, until he confirms it. It starts from the value at each opening, and anew
 * when that says something else; a list that its owner only builds again takes no tick away.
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
