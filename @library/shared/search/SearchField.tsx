import {pauseAfterTyping} from '@platform/components/textFields';
import {useEffect, useRef, useState} from 'react';
import {Search, type SearchProps, type Theme, useTheme} from 'vantel';

export type SearchFieldProps = Omit<SearchProps, 'value' | 'onChange' | 'onSubmit'> & {
  /** The text at first. When it changes, it replaces what was typed. */
  text?: string;
  /** When it changes, `text` replaces what was typed even if `text` is the same as before. */
  revision?: number;
  /** Milliseconds after the last keystroke at which `onSearch` is called. Without it, only the search key does so. */
  delay?: number;
  /** Called at each keystroke. */
  onTyped?: (text: string) => void;
  onSearch?: (keyword: string) => void;
  /** Called by the search key, where that does something else than `onSearch`. */
  onSubmitted?: (keyword: string) => void;
};

const cursorColor = (theme: Theme) => theme.color_brand_primary;

/** A search field that keeps the typed text itself, so that a keystroke doesn't draw the list below it anew. */
export function SearchField({
  text = '',
  revision,
  delay,
  onTyped,
  onSearch,
  onSubmitted = onSearch,
  ...field
}: SearchFieldProps) {
  const cursor = useTheme(cursorColor);
  const [typed, setTyped] = useState(text);
  const [given, setGiven] = useState({text, revision});
  if (given.text !== text || given.revision !== revision) {
    setGiven({text, revision});
    setTyped(text);
  }
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const latest = useRef(onSearch);
  useEffect(() => void (latest.current = onSearch));

  const change = (next: string) => {
    setTyped(next);
    onTyped?.(next);
    clearTimeout(timer.current);
    if (delay !== undefined)
      timer.current = setTimeout(() => latest.current?.(next), pauseAfterTyping(delay));
  };
  return (
    <Search
      showSearchIcon
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="search"
      selectionColor={cursor}
      {...field}
      value={typed}
      onChange={change}
      onSubmit={keyword => {
        clearTimeout(timer.current);
        onSubmitted?.(keyword);
      }}
    />
  );
}
