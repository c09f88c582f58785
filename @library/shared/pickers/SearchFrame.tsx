/*
 * Puts a search field on top of a bottom sheet and hands the current keyword to a render function
 * that draws the results. `SearchFrame` splits its props between the sheet and the field, while
 * `Searched` holds the keyword as state and reports each change to `onSearch`.
 */
import {type ReactNode, useState} from 'react';
import {StyleSheet} from 'react-native';
import {type Theme, useTheme, View} from 'vantel';
import {SearchField, type SearchFieldProps} from '../search';
import {BottomSheet, type BottomSheetProps} from '../ui';

/**
 * `children` is a function here, so the sheet's own `children` is taken out of the type first.
 */
export type SearchFrameProps = Omit<BottomSheetProps, 'children'> &
  Pick<SearchFieldProps, 'text' | 'delay' | 'placeholder' | 'autoFocus' | 'keyboardType' | 'maxLength'> & {
    /** Called when the keyword changes. */
    onSearch?: (keyword: string) => void;
    /** Draws the results for a keyword, which is empty at first. */
    children: (keyword: string) => ReactNode;
  };

/** A sheet with a search field above the results. */
export function SearchFrame({
  text,
  delay = 300,
  placeholder = '请输入',
  autoFocus,
  keyboardType,
  maxLength,
  height = window => window * 0.87,
  onSearch,
  children,
  ...sheet
}: SearchFrameProps) {
  return (
    <BottomSheet {...sheet} height={height}>
      <Searched field={{text, delay, placeholder, autoFocus, keyboardType, maxLength}} onSearch={onSearch}>
        {children}
      </Searched>
    </BottomSheet>
  );
}

type SearchedProps = Pick<SearchFrameProps, 'children' | 'onSearch'> & {field: SearchFieldProps};

function Searched({field, onSearch, children}: SearchedProps) {
  const looks = useTheme(frameLooks);
  // `text` counts for the first render only. A later change of it doesn't alter the keyword by
  // itself.
  const [keyword, setKeyword] = useState(field.text ?? '');
  const search = (next: string) => {
    // The same keyword again, as when a text is submitted twice, must not reach `onSearch` a
    // second time.
    if (next === keyword) return;
    setKeyword(next);
    onSearch?.(next);
  };
  return (
    <>
      <View style={looks.field}>
        <SearchField {...field} onSearch={search} />
      </View>
      {children(keyword)}
    </>
  );
}

const frameLooks = (theme: Theme) =>
  StyleSheet.create({
    field: {paddingHorizontal: theme.padding_lg, paddingVertical: theme.padding_sm},
  });
