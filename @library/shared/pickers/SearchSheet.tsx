import {useRequest} from '@library/shared/data';
import {failureText} from '@library/shared/http';
import {type ReactNode, useState} from 'react';
import {FlatList, Pressable, StyleSheet} from 'react-native';
import {Text, type Theme, useTheme, View} from 'vantel';
import {LoadState, type LoadStateProps, type Matching} from '../ui';
import {OptionRow} from './OptionRow';
import {isSameValue, type OptionValue} from './options';
import {SearchFrame, type SearchFrameProps} from './SearchFrame';
import {useDraft} from './useDraft';

export type FoundState = {isChosen: boolean; keyword: string; onPress: () => void};

export type SearchSheetProps<Item> = Omit<SearchFrameProps, 'children' | 'onConfirm'> & {
  /** Asks a back end for the results. If the answer has no list, the rows stay as they are. */
  search?: (keyword: string) => Promise<readonly Item[] | null | undefined>;
  /** Everything there is to choose from, for a search without a back end. */
  options?: readonly Item[];
  /** The loading state of `options`. */
  optionsState?: LoadStateProps;
  value?: readonly Item[];
  /** Several items are ticked and then confirmed; without it one is chosen by a tap. */
  multiple?: boolean;
  /** The ticked items, from `useDraft`, for callers that show or change them outside the sheet. */
  draft?: readonly [chosen: readonly Item[], setChosen: (chosen: readonly Item[]) => void];
  idOf: (item: Item) => OptionValue;
  labelOf: (item: Item) => string;
  /** Makes the rows higher, with a line below each. */
  isRuled?: boolean;
  /** Replaces the row with the item's label. */
  renderItem?: (item: Item, state: FoundState) => ReactNode;
  /** How the keyword is marked in the labels. */
  marks?: Matching;
  /** As long as there is no keyword, the chosen items stand first, whether the search finds them or not. */
  chosenFirst?: boolean;
  /** Stands above the rows, such as the titles of columns. */
  header?: ReactNode;
  /** The text above the rows that tells how many items are chosen. Beside it stands 重置, which takes all ticks away. */
  countText?: (count: number) => string;
  emptyText?: string;
  /** The text beside the title that takes the choice back, where one item is chosen by a tap. */
  clearText?: string;
  onConfirm: (chosen: readonly Item[]) => void;
};

const none: readonly never[] = [];

/** A sheet with a search, in whose results one or several items are chosen. */
export function SearchSheet<Item>({
  search,
  options = none,
  optionsState,
  value = none,
  multiple = false,
  draft,
  idOf,
  labelOf,
  isRuled,
  renderItem,
  marks,
  chosenFirst = false,
  header,
  countText,
  emptyText,
  clearText,
  onConfirm,
  ...frame
}: SearchSheetProps<Item>) {
  const looks = useTheme(sheetLooks);
  const own = useDraft(value, frame.visible);
  const [chosen, setChosen] = draft ?? own;
  const isSame = (one: Item, other: Item) => isSameValue(idOf(one), idOf(other));
  const isChosen = (item: Item) => chosen.some(one => isSame(one, item));
  const confirm = (items: readonly Item[]) => {
    onConfirm(items);
    frame.onClose();
  };
  const press = (item: Item) => {
    if (!multiple) confirm([item]);
    else setChosen(isChosen(item) ? chosen.filter(one => !isSame(one, item)) : [...chosen, item]);
  };
  const row = (item: Item, keyword: string) => {
    const state = {isChosen: isChosen(item), keyword, onPress: () => press(item)};
    if (renderItem) return <>{renderItem(item, state)}</>;
    return (
      <OptionRow
        isCheckBox={multiple}
        hasCircle={multiple}
        isRuled={isRuled}
        label={labelOf(item)}
        marks={marks && {word: keyword, ...marks}}
        isChosen={state.isChosen}
        onPress={state.onPress}
      />
    );
  };
  const clearing = clearText !== undefined && {
    confirmText: clearText,
    canConfirm: value.length > 0,
    onConfirm: () => confirm([]),
  };
  const confirming = multiple ? {onConfirm: () => confirm(chosen)} : clearing;
  const searchAll = async (keyword: string) => {
    const first = chosenFirst && keyword.trim() === '' ? chosen : none;
    const found = await search?.(keyword);
    return found && [...first, ...found.filter(item => !first.some(one => isSame(one, item)))];
  };
  const rows = (found: readonly Item[], keyword: string) => (
    <FlatList
      style={looks.list}
      data={found}
      extraData={chosen}
      keyExtractor={item => String(idOf(item))}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      renderItem={({item}) => row(item, keyword)}
      ListEmptyComponent={<LoadState isEmpty emptyText={emptyText} />}
    />
  );
  return (
    <SearchFrame {...frame} {...confirming}>
      {keyword => (
        <>
          {countText && (
            <View style={looks.count}>
              <Text style={looks.countText}>{countText(chosen.length)}</Text>
              <Pressable accessibilityRole="button" hitSlop={8} onPress={() => setChosen([])}>
                <Text style={looks.reset}>重置</Text>
              </Pressable>
            </View>
          )}
          {header}
          {search ? (
            <Found search={searchAll} keyword={keyword} first={chosenFirst ? chosen : none}>
              {found => rows(found, keyword)}
            </Found>
          ) : (
            <LoadState {...optionsState}>
              {rows(
                options.filter(item => labelOf(item).toLowerCase().includes(keyword.toLowerCase())),
                keyword,
              )}
            </LoadState>
          )}
        </>
      )}
    </SearchFrame>
  );
}

type FoundProps<Item> = Required<Pick<SearchSheetProps<Item>, 'search'>> & {
  keyword: string;
  /** The rows before the first answer. */
  first: readonly Item[];
  children: (found: readonly Item[]) => ReactNode;
};

/** The results of a back end. Only the latest search counts, and a failed one can be tried again. */
function Found<Item>({search, keyword, first, children}: FoundProps<Item>) {
  // An item whose tick is taken away stays, so that it can be ticked again.
  const [atFirst] = useState(first);
  const {data, state, error} = useRequest<readonly Item[]>({
    request: () => search(keyword),
    defaultData: atFirst,
    trigger: [keyword],
    keepData: true,
  });
  return (
    <LoadState {...state} failedText={failureText(error)}>
      {children(data)}
    </LoadState>
  );
}

const sheetLooks = (theme: Theme) => {
  const text = {fontSize: theme.font_size_tip, lineHeight: theme.line_height_tip};
  return StyleSheet.create({
    list: {flex: 1},
    count: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      paddingHorizontal: theme.padding_lg,
      paddingBottom: theme.padding_sm,
    },
    countText: {...text, color: theme.color_text_placeholder},
    reset: {...text, color: theme.color_brand_primary},
  });
};
