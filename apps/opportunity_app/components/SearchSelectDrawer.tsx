import {latest} from '@library/core/latest';
import {SearchField} from '@library/shared/search';
import {BottomSheet, Loading} from '@library/shared/ui';
import {Fragment, type ReactNode, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, Placeholder, View} from 'vantel';

export type SearchSelectDrawerProps<Item> = {
  visible: boolean;
  title?: string;
  placeholder?: string;
  /** Asked when the user searches, also for nothing. An answer that is no list leaves the rows as they are. */
  onFetch: (keyword: string) => Promise<readonly Item[] | null | undefined>;
  /** What there is to choose from before the first search. */
  firstItems?: readonly Item[];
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
  renderItem,
  onCancel,
  onSubmit,
}: SearchSelectDrawerProps<Item>) {
  const [found, setItems] = useState<readonly Item[]>();
  const items = found ?? firstItems;
  const [isLoading, setLoading] = useState(false);
  const [searches] = useState(latest);
  const search = async (keyword: string) => {
    const isLatest = searches.start();
    setLoading(true);
    try {
      const answer = await onFetch(keyword);
      if (isLatest() && Array.isArray(answer)) setItems(answer);
    } catch {
      // Its owner tells of it.
    } finally {
      if (isLatest()) setLoading(false);
    }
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
        <SearchField placeholder={placeholder || '请输入'} onSearch={keyword => void search(keyword)} />
      </View>
      {isLoading && <Loading color={colors.primary_6} style={styles.loading} />}
      {!isLoading && items.length === 0 && <Placeholder />}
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
  loading: {maxHeight: 54, padding: 16},
  rows: {flex: 1},
});
