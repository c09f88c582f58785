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
  /** Asked when the user searches, also for nothing. An answer that is no list leaves the rows as they are. */
  onFetch: (keyword: string) => Promise<readonly Item[] | null | undefined>;
  /** What there is to choose from before the first search. */
  firstItems?: readonly Item[];
  /** They are still on their way. */
  isComing?: boolean;
  /** They couldn't be had. */
  hasFailed?: boolean;
  /** Its owner keeps what is chosen, and marks it. */
  renderItem: (item: Item) => ReactNode;
  onCancel: () => void;
  onSubmit?: () => void;
};

/** Chooses from what a search finds. The search and its rows stay for the next time. */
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
  /** The search without an answer, if there is one. */
  const [failed, setFailed] = useState<string>();
  const unanswered = failed ?? (hasFailed && !found ? '' : undefined);
  const [searches] = useState(latest);
  const search = async (keyword: string) => {
    const isLatest = searches.start();
    setSearching(true);
    // Its owner tells of a failure.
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
