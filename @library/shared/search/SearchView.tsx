import {Fragment, type ReactNode, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Dialog, type Theme, useTheme} from 'vantel';
import type {History} from './history';
import {HistoryPanel, type HistoryPanelProps} from './HistoryPanel';
import type {SearchFieldProps} from './SearchField';
import {SearchHead, type SearchHeadProps} from './SearchHead';
import {useHistory} from './useHistory';

const asItIs = (text: string) => text;

export type SearchViewProps = Pick<
  SearchFieldProps,
  'placeholder' | 'keyboardType' | 'maxLength' | 'cancelText' | 'onCancel' | 'containerStyle' | 'inputStyle'
> &
  Pick<SearchHeadProps, 'before' | 'headStyle' | 'onBack'> & {
    /** A keyword that is searched for at once. */
    text?: string;
    /** Takes from the typed text what is searched for, such as its digits. */
    clean?: (text: string) => string;
    history?: History<string>;
    panel?: Partial<Omit<HistoryPanelProps<string>, 'items' | 'keyOf' | 'onChosen' | 'onRemove' | 'onClear'>>;
    /** The question before all searches are removed from the history. */
    clearQuestion?: string;
    /** Replaces the history while the user types. `search` searches for the suggestion that he chooses. */
    renderSuggestions?: (typed: string, search: (keyword: string) => void) => ReactNode;
    /** Stands below the history. */
    landing?: ReactNode;
    /** For pages that remember something else than keywords. `search` searches for what the user chooses. */
    renderLanding?: (search: (keyword: string) => void) => ReactNode;
    /** Wraps everything below the search field. */
    frame?: (content: ReactNode) => ReactNode;
    onSearch?: (keyword: string) => void;
    /** Draws the results. They are built anew for each search. */
    children: (keyword: string) => ReactNode;
  };

/**
 * A search field with the last searches below it, then with the results. As soon as the user types, the last searches
 * come back.
 */
export function SearchView({
  text = '',
  clean = asItIs,
  history,
  panel,
  clearQuestion,
  renderSuggestions,
  landing,
  renderLanding,
  before,
  headStyle,
  onBack,
  frame = content => content,
  cancelText,
  onCancel,
  onSearch,
  children,
  ...field
}: SearchViewProps) {
  const looks = useTheme(viewLooks);
  const searches = useHistory(history);
  const [searched, setSearched] = useState({keyword: text, times: 0});
  const [isFound, setFound] = useState(text !== '');
  const [typed, setTyped] = useState('');

  const search = (keyword: string) => {
    const sought = clean(keyword);
    setSearched({keyword: sought, times: searched.times + 1});
    setFound(sought !== '');
    if (sought === '') return;
    void history?.add(sought);
    onSearch?.(sought);
  };
  const clear = () => {
    if (clearQuestion === undefined) return history?.clear();
    Dialog.confirm({title: '', content: clearQuestion, onOk: () => void history?.clear()});
    return undefined;
  };
  return (
    <>
      <SearchHead
        autoFocus={text === ''}
        showCancelButton={cancelText !== undefined}
        {...{before, headStyle, onBack, cancelText, onCancel, clean, ...field}}
        text={searched.keyword}
        revision={searched.times}
        onTyped={next => {
          setFound(false);
          if (renderSuggestions) setTyped(next);
        }}
        onSearch={search}
      />
      {frame(
        <>
          {isFound && <Fragment key={searched.times}>{children(searched.keyword)}</Fragment>}
          {!isFound && renderSuggestions && typed !== '' && renderSuggestions(typed, search)}
          {!isFound && (!renderSuggestions || typed === '') && (
            <ScrollView keyboardShouldPersistTaps="handled" style={looks.landing}>
              {history && (
                <HistoryPanel
                  textOf={asItIs}
                  {...panel}
                  items={searches}
                  keyOf={asItIs}
                  onChosen={search}
                  onRemove={history.remove}
                  onClear={clear}
                />
              )}
              {renderLanding?.(search)}
              {landing}
            </ScrollView>
          )}
        </>,
      )}
    </>
  );
}

const viewLooks = (theme: Theme) =>
  StyleSheet.create({
    landing: {flex: 1, paddingHorizontal: theme.padding_lg},
  });
