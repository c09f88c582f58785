import {Fragment, type ReactNode, useState} from 'react';
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Dialog, type Theme, useTheme, View} from 'vantel';
import type {History} from './history';
import {HistoryPanel, type HistoryPanelProps} from './HistoryPanel';
import {SearchField, type SearchFieldProps} from './SearchField';
import {useHistory} from './useHistory';

const asItIs = (text: string) => text;

export type SearchViewProps = Pick<
  SearchFieldProps,
  'placeholder' | 'keyboardType' | 'maxLength' | 'cancelText' | 'onCancel' | 'containerStyle' | 'inputStyle'
> & {
  /** Searched for at once. */
  text?: string;
  /** Of what was typed only this is kept, such as digits. */
  clean?: (text: string) => string;
  history?: History<string>;
  panel?: Pick<HistoryPanelProps<string>, 'title' | 'lines' | 'emptyText'>;
  /** Asked before all searches are forgotten. */
  clearQuestion?: string;
  /** While something is typed, in place of the history. It searches for what the user picks. */
  renderSuggestions?: (typed: string, search: (keyword: string) => void) => ReactNode;
  /** Below the history. */
  landing?: ReactNode;
  /** Left of the field. */
  before?: ReactNode;
  headStyle?: StyleProp<ViewStyle>;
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
  before,
  headStyle,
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
      <View style={[looks.head, headStyle]}>
        {before}
        <View style={looks.field}>
          <SearchField
            autoFocus={text === ''}
            showCancelButton={cancelText !== undefined}
            {...{cancelText, onCancel, ...field}}
            text={searched.keyword}
            revision={searched.times}
            onTyped={next => {
              setFound(false);
              if (renderSuggestions) setTyped(next);
            }}
            onSearch={search}
          />
        </View>
      </View>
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
    head: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.padding_xxs,
      paddingHorizontal: theme.padding_md,
      paddingVertical: theme.padding_xs,
    },
    field: {flex: 1},
    landing: {flex: 1, paddingHorizontal: theme.padding_lg},
  });
