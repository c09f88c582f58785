/*
 * Shows a sheet with a search field above a list that loads page by page. `PagedSearchSheet`
 * splits its props into those of the sheet and those of the rows, `Searched` holds the keyword,
 * and `Rows` loads and draws what matches it. While the user types, a loading sign takes the place
 * of `Rows`, which is therefore unmounted and starts afresh when the search runs.
 */
import {type PageAnswer, usePagedRows} from '@library/shared/data';
import {SearchField} from '@library/shared/search';
import {BottomSheet, Loading} from '@library/shared/ui';
import {type DependencyList, type ReactNode, useState} from 'react';
import {StyleSheet} from 'react-native';
import {RefreshList, type Theme, useTheme, View} from 'vantel';

const PAUSE = 250;

export type RowsRequest = {keyword: string; page: number; limit: number};

type RowsProps<Row> = {
  /** Loads twenty rows at a time. */
  fetchRows: (request: RowsRequest) => Promise<PageAnswer<Row> | null | undefined>;
  /** What the request depends on beside the keyword. */
  trigger?: DependencyList;
  /**
   * Turned into a string for the list, so 1 and '1' would clash; keys must be unique across all
   * loaded pages.
   */
  keyOf: (row: Row) => number | string;
  /**
   * The keyword comes trimmed, as it was sent with the request, and is '' when nothing is searched
   * for.
   */
  renderRow: (row: Row, keyword: string) => ReactNode;
  renderHeader?: (rows: readonly Row[]) => ReactNode;
};

export type PagedSearchSheetProps<Row> = RowsProps<Row> & {
  visible: boolean;
  title: string;
  placeholder: string;
  /** The text with which the search begins each time the sheet opens. */
  initialSearchText?: string;
  /** Stands between the search field and the rows. */
  filters?: ReactNode;
  onCancel: () => void;
};

/** Searches for the subject of a card: a tap on a row chooses it. */
export function PagedSearchSheet<Row>({
  visible,
  title,
  placeholder,
  initialSearchText = '',
  filters,
  onCancel,
  ...rows
}: PagedSearchSheetProps<Row>) {
  return (
    <BottomSheet
      visible={visible}
      title={title}
      height={window => window * 0.9}
      hasSafeBottomArea={false}
      onClose={onCancel}
    >
      <Searched text={initialSearchText} placeholder={placeholder} filters={filters} rows={rows} />
    </BottomSheet>
  );
}

type SearchedProps<Row> = Pick<PagedSearchSheetProps<Row>, 'placeholder' | 'filters'> & {
  text: string;
  rows: RowsProps<Row>;
};

function Searched<Row>({text, placeholder, filters, rows}: SearchedProps<Row>) {
  const looks = useTheme(sheetLooks);
  // `text` sets the keyword on mounting only; a later change of the prop doesn't start another
  // search here.
  const [keyword, setKeyword] = useState(text.trim());
  const [isTyping, setTyping] = useState(false);
  // Typing ends here even if the trimmed keyword is the same as before, as with 'ab' and then 'ab
  // '. Without that step the loading sign would stay, because an unchanged keyword alone alters
  // nothing.
  const search = (next: string) => {
    setKeyword(next.trim());
    setTyping(false);
  };
  // An emptied field searches for '' at once instead of waiting for `onSearch`. Any other typed
  // text, even a single space, shows the loading sign until `onSearch` comes.
  return (
    <>
      <View style={looks.head}>
        <SearchField
          text={text}
          placeholder={placeholder}
          delay={PAUSE}
          onTyped={typed => (typed ? setTyping(true) : search(''))}
          onSearch={search}
        />
        {filters}
      </View>
      {isTyping ? <Loading style={looks.loading} /> : <Rows {...rows} keyword={keyword} />}
    </>
  );
}

function Rows<Row>({
  keyword,
  fetchRows,
  trigger = [],
  keyOf,
  renderRow,
  renderHeader,
}: RowsProps<Row> & {keyword: string}) {
  const looks = useTheme(sheetLooks);
  // `fetchRows` itself isn't part of the trigger, so a new function on each render doesn't count
  // as a change. A filter that it reads must therefore be listed in the caller's `trigger`.
  const {rows, paging} = usePagedRows<Row>({
    trigger: [keyword, ...trigger],
    request: ({page, limit}) => fetchRows({keyword, page, limit}),
  });
  // With `handled`, a tap on a row counts while the keyboard is still open, rather than only
  // closing it.
  return (
    <RefreshList<Row>
      paging={paging}
      canPullDownRefresh={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      keyExtractor={row => String(keyOf(row))}
      renderItem={row => <>{renderRow(row, keyword)}</>}
      renderItemSeparator={Line}
      renderHeader={renderHeader && (() => renderHeader(rows))}
      contentStyle={looks.rows}
    />
  );
}

const Line = () => <View style={useTheme(lineLook)} />;
const lineLook = (theme: Theme) => ({height: StyleSheet.hairlineWidth, backgroundColor: theme.grey_3});

const sheetLooks = (theme: Theme) =>
  StyleSheet.create({
    head: {gap: theme.padding_sm, paddingHorizontal: theme.padding_lg, paddingVertical: theme.padding_sm},
    loading: {minHeight: 88},
    rows: {paddingHorizontal: theme.padding_lg, paddingBottom: theme.padding_lg},
  });
