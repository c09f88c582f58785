/*
 * Shows the last searches while the keyword is blank, and suggestions fetched for it otherwise.
 * Typing changes the keyword after a pause. The search key, a chip of the history and a suggestion
 * all lead to `open`, which remembers the search and hands the parameters for the results to
 * `onSearched`.
 */
import {useState} from 'react';
import {Pressable, StyleSheet} from 'react-native';
import {Icon, RefreshList, Text, type Theme, useTheme, View} from 'vantel';
import {createHistory} from '../history';
import {HistoryPanel} from '../HistoryPanel';
import {useHistory} from '../useHistory';
import {Frame} from './Frame';
import {fetchFound, pagination} from './fetchFound';
import {smallChips} from './looks';
import type {SearchedParams, SearchingParams, Sought} from './types';
import {useVersion} from './useVersion';

export type SearchingProps = {
  params: SearchingParams;
  /** The keyword at first: one that comes back from the results to be changed. */
  refillValue?: string;
  onBack: () => void;
  /** Opens the results over this page. */
  onSearched: (params: SearchedParams) => void;
};

const textOf = ({searchValue}: Sought) => searchValue;

/** The last searches, with the kind of each. Older versions have stored the keyword alone, as a text. */
const historyOf = (key: string) =>
  createHistory<Sought>({
    key,
    // The kind doesn't count: the same keyword with another kind is the same search.
    isSame: (one, other) => textOf(one) === textOf(other),
    codec: {
      write: JSON.stringify,
      // Brings both stored forms to one: `["晨光"]` is read as `[{searchValue: '晨光'}]`, so the code
      // after this can rely on objects.
      read: text =>
        (JSON.parse(text) as (Sought | string)[]).map(item =>
          typeof item === 'string' ? {searchValue: item} : item,
        ),
    },
  });

/** The first step: a search field with suggestions and the last searches. */
export function Searching({params, refillValue = '', onBack, onSearched}: SearchingProps) {
  const looks = useTheme(searchingLooks);
  // The fields picked out here serve this step alone. The rest goes on to the results through
  // `open`.
  const {
    placeholder = '请输入',
    onSearchingFetch,
    searchingItemKeyField = '',
    searchingItemLabelField = '',
    renderSearchingItem,
    ...searched
  } = params;
  const {storageKey = 'SEARCHING'} = searched;
  // Created once for each mounting, so later drawings keep the same history. A `storageKey` that
  // changes afterwards isn't taken up.
  const [history] = useState(() => historyOf(storageKey));
  const searches = useHistory(history);
  // Trails the typed text by the pause after typing, so that not every keystroke fetches
  // suggestions. With a refilled keyword the suggestions are there from the first drawing.
  const [keyword, setKeyword] = useState(refillValue);
  // Part of the key of the suggestion list, beside the keyword. When either changes, React builds
  // the list anew instead of keeping rows that belong to the earlier one.
  const version = useVersion(params.changes);

  // A blank keyword ends here: nothing is remembered and nothing opens. `own` is spread last, so
  // what a chip or a custom row brings, such as its kind, wins over the page's params. The results
  // don't wait until the history is written.
  const open = (own: Partial<SearchedParams> & Sought) => {
    const searchValue = own.searchValue.trim();
    if (searchValue === '') return;
    void history.add({searchValue, ...(own.kind && {kind: own.kind})});
    onSearched({...searched, ...own} as SearchedParams);
  };
  const row = (data: Record<string, unknown>) => {
    if (renderSearchingItem) {
      return <>{renderSearchingItem({data, searchValue: keyword, navigateToSearched: open})}</>;
    }
    // A suggestion without this field gets an empty label, and pressing it opens nothing, because
    // `open` stops at blank text.
    const label = String(data[searchingItemLabelField] ?? '');
    return (
      <Pressable accessibilityRole="button" style={looks.row} onPress={() => open({searchValue: label})}>
        <Icon name="search" size={16} color={looks.icon.color} />
        <Text numberOfLines={1} style={looks.label}>
          {label}
        </Text>
        <Icon name="right" size={14} color={looks.icon.color} />
      </Pressable>
    );
  };
  return (
    <Frame
      routeName="Searching"
      onBack={onBack}
      autoFocus
      placeholder={placeholder}
      text={refillValue}
      delay={300}
      onSearch={setKeyword}
      onSubmitted={searchValue => {
        // The search key may come before the pause after typing, so the suggestions are brought up to date here.
        setKeyword(searchValue);
        open({searchValue});
      }}
    >
      {keyword.trim() === '' ? (
        <View style={looks.history}>
          <HistoryPanel
            {...smallChips}
            items={searches}
            textOf={textOf}
            onChosen={open}
            onRemove={history.remove}
            onClear={history.clear}
          />
        </View>
      ) : (
        <RefreshList<Record<string, unknown>>
          key={`${version} ${keyword}`}
          isInitialFetch
          pagination={pagination}
          canPullDownRefresh={false}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          onFetch={request => fetchFound(onSearchingFetch, keyword, request)}
          keyExtractor={(data, at) => String(data[searchingItemKeyField] ?? at)}
          Separator={Separator}
          renderItem={row}
        />
      )}
    </Frame>
  );
}

const Separator = () => <View style={useTheme(searchingLooks).separator} />;

/**
 * `icon` isn't a style of a view; it only carries the colour that is passed to the icons.
 */
const searchingLooks = (theme: Theme) => ({
  ...StyleSheet.create({
    history: {paddingHorizontal: theme.padding_lg},
    row: {flexDirection: 'row', alignItems: 'center', gap: 4, marginVertical: 12, marginHorizontal: 16},
    label: {flex: 1, color: theme.color_text_title, fontSize: theme.font_size_subContent},
    separator: {height: 1, backgroundColor: theme.grey_3},
  }),
  icon: {color: theme.color_text_placeholder},
});
