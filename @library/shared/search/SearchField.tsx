import {useEffect, useRef, useState} from 'react';
import {Search, type SearchProps, type Theme, useTheme} from 'vantel';

export type SearchFieldProps = Omit<SearchProps, 'value' | 'onChange' | 'onSubmit'> & {
  /** What it starts with. Another text from outside takes the place of what was typed. */
  text?: string;
  /** With another one, the text takes its place again, though it is the same. */
  revision?: number;
  /** Searches so long after the last keystroke; without it, only the search key does. */
  delay?: number;
  /** At each keystroke. */
  onTyped?: (text: string) => void;
  onSearch?: (keyword: string) => void;
  /** By the search key, where that does something else than a pause. */
  onSubmitted?: (keyword: string) => void;
};

const cursorColor = (theme: Theme) => theme.color_brand_primary;

/** Holds what is being typed: a keystroke draws the field anew, not the list below it. */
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
    if (delay !== undefined) timer.current = setTimeout(() => latest.current?.(next), delay);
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
