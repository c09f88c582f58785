import {BottomSheet} from '@library/shared/ui';
import {Fragment, type ReactNode, useState} from 'react';
import {FlatList, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {Placeholder} from 'vantel';
import {Card} from '../../components';
import {ShowAll} from './ShowAll';

export type CountFlatListProps<Item> = {
  dataList?: readonly Item[];
  keyOf: (item: Item) => string;
  /** The number of rows in the card. All others are only in the drawer. */
  maxCount?: number;
  title: ReactNode;
  /** The title of the drawer, needed if `title` isn't a text. */
  drawerTitle?: string;
  emptyTitle: string;
  renderItem: (item: Item, index: number, isLast: boolean) => ReactNode;
  renderMoreText: () => string;
  style?: StyleProp<ViewStyle>;
};

/** The first rows of a list in a card, and a drawer with all of them. */
export function CountFlatList<Item>({
  dataList = [],
  keyOf,
  maxCount = 5,
  title,
  drawerTitle,
  emptyTitle,
  renderItem,
  renderMoreText,
  style,
}: CountFlatListProps<Item>) {
  const [isOpen, setOpen] = useState(false);
  const first = dataList.slice(0, maxCount);
  return (
    <Card title={title} containerStyle={style}>
      {first.length === 0 && (
        <Placeholder title={emptyTitle} customerStyle={{imageStyle: {width: 120, height: 72}}} />
      )}
      {first.map((item, index) => (
        <Fragment key={keyOf(item)}>{renderItem(item, index, index === first.length - 1)}</Fragment>
      ))}
      {dataList.length > maxCount && <ShowAll text={renderMoreText()} onPress={() => setOpen(true)} />}
      <BottomSheet visible={isOpen} title={drawerTitle ?? title} onClose={() => setOpen(false)}>
        <FlatList
          style={styles.list}
          contentContainerStyle={styles.rows}
          data={dataList}
          keyExtractor={keyOf}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          renderItem={({item, index}) => <>{renderItem(item, index, index === dataList.length - 1)}</>}
        />
      </BottomSheet>
    </Card>
  );
}

const styles = StyleSheet.create({list: {height: 500}, rows: {paddingHorizontal: 16}});
