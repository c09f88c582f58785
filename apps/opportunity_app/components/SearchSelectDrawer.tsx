import {useRequest} from '@library/shared/data';
import {SearchField} from '@library/shared/search';
import {BottomSheet, LoadState} from '@library/shared/ui';
import {Fragment, type ReactNode, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {View} from 'vantel';

export type SearchSelectDrawerProps<Item> = {
  visible: boolean;
  title?: string;
  placeholder?: string;
  /** Called for each search, at first with an empty keyword. If the answer isn't a list, the former rows stay. */
  onFetch: (keyword: string) => Promise<readonly Item[] | null | undefined>;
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
  renderItem,
  onCancel,
  onSubmit,
}: SearchSelectDrawerProps<Item>) {
  const [keyword, setKeyword] = useState('');
  const {
    data: items,
    state,
    reload,
  } = useRequest<readonly Item[]>({
    request: () => onFetch(keyword),
    defaultData: [],
    trigger: [keyword],
    skip: !visible,
    keepData: true,
  });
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
          onSearch={text => (text === keyword ? void reload() : setKeyword(text))}
        />
      </View>
      <LoadState {...state} isEmpty={items.length === 0}>
        <ScrollView style={styles.rows}>
          {items.map((item, at) => (
            <Fragment key={at}>{renderItem(item)}</Fragment>
          ))}
        </ScrollView>
      </LoadState>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  field: {paddingHorizontal: 16, paddingVertical: 8},
  input: {height: 42},
  rows: {flex: 1},
});
