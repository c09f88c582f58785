import {latest} from '@library/core/latest';
import {SearchField} from '@library/shared/search';
import {BottomSheet, Loading, LoadState} from '@library/shared/ui';
import {Fragment, type ReactNode, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, View} from 'vantel';

export type SearchSelectDrawerProps<Item> = {
  visible: boolean;
  title?: string;
  placeholder?: string;
  /** Called for each search, also with an empty keyword. If the answer isn't a list, the former rows stay. */
  onFetch: (keyword: string) => Promise<readonly Item[] | null | undefined>;
  /** The rows before the first search. */
  firstItems?: readonly Item[];
  /** Whether `firstItems` are still loading. */
  isComing?: boolean;
  /** Whether loading `firstItems` has failed. */
  hasFailed?: boolean;
  /** Draws a row, with a mark if it is chosen: the drawer doesn't know the choice. */
  renderItem: (item: Item) => ReactNode;
  onCancel: () => void;
  onSubmit?: () => void;
};

/** Chooses from the results of a search. They stay in the drawer for its next opening. */
export function SearchSelectDrawer<Item>({
  visible,
  title,
  placeholder,
  onFetch,
  firstItems = [],
  isComing = false,
  hasFailed = false,
  renderItem,
  onCancel,
  onSubmit,
}: SearchSelectDrawerProps<Item>) {
  const [found, setItems] = useState<readonly Item[]>();
  const items = found ?? firstItems;
  const [isSearching, setSearching] = useState(false);
  const isLoading = isSearching || (isComing && !found);
  /** The keyword of a search that has failed. */
  const [failed, setFailed] = useState<string>();
  const unanswered = failed ?? (hasFailed && !found ? '' : undefined);
  const [searches] = useState(latest);
  const search = async (keyword: string) => {
    const isLatest = searches.start();
    setSearching(true);
    // `onFetch` shows the failure itself.
    const answer = await onFetch(keyword).catch(() => undefined);
    if (!isLatest()) return;
    const isList = Array.isArray(answer);
    if (isList) setItems(answer);
    setFailed(isList ? undefined : keyword);
    setSearching(false);
  };
  return (
    <BottomSheet
      keepContent
      visible={visible}
      title={title || '请选择'}
      confirmText="确认"
      height={window => window * 0.78}
      onClose={onCancel}
      onConfirm={() => onSubmit?.()}
    >
      <View style={styles.field}>
        <SearchField
          inputStyle={styles.input}
          placeholder={placeholder || '请输入'}
          onSearch={keyword => void search(keyword)}
        />
      </View>
      {isLoading && <Loading color={colors.primary_6} style={styles.loading} />}
      {!isLoading && items.length === 0 && (
        <LoadState
          isEmpty
          hasFailed={unanswered !== undefined}
          onRetry={() => void search(unanswered ?? '')}
        />
      )}
      {!isLoading && items.length > 0 && (
        <ScrollView style={styles.rows}>
          {items.map((item, at) => (
            <Fragment key={at}>{renderItem(item)}</Fragment>
          ))}
        </ScrollView>
      )}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  field: {paddingHorizontal: 16, paddingVertical: 8},
  input: {height: 42},
  loading: {maxHeight: 54, padding: 16},
  rows: {flex: 1},
});
