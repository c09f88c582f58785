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
    /** Searched for at once. */
    text?: string;
    /** Of what was typed only this is kept, such as digits. */
    clean?: (text: string) => string;
    history?: History<string>;
    panel?: Omit<
      HistoryPanelProps<string>,
      'items' | 'textOf' | 'keyOf' | 'onChosen' | 'onRemove' | 'onClear'
    >;
    /** Asked before all searches are forgotten. */
    clearQuestion?: string;
    /** While something is typed, in place of the history. It searches for what the user picks. */
    renderSuggestions?: (typed: string, search: (keyword: string) => void) => ReactNode;
    /** Below the history. */
    landing?: ReactNode;
    /** In place of the history, for those who remember something else: it searches for what the user picks. */
    renderLanding?: (search: (keyword: string) => void) => ReactNode;
    /** Around all that stands below the field. */
    frame?: (content: ReactNode) => ReactNode;
    onSearch?: (keyword: string) => void;
    /** What is found. Each search builds it anew. */
    children: (keyword: string) => ReactNode;
  };

/** A search field; below it the last searches, then what is found. Typing brings the searches back. */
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
                  {...panel}
                  items={searches}
                  textOf={asItIs}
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
