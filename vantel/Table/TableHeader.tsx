import {type Ref, useState} from 'react';
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import type {Kit} from '../core/kit';
import {type TableColumn, TableFixedDiv} from './grid';
import {makeHeaderRow} from './HeaderRow';
import {orderAfter, type SortOrder} from './sorting';

export type TableHeaderProps<Row> = Pick<ScrollViewProps, 'onScroll' | 'onTouchStart'> & {
  columns: readonly TableColumn<Row>[];
  /** How many leading columns stay while the others scroll sideways. */
  fixedColNums?: number;
  style?: StyleProp<ViewStyle>;
  onSort?: (key: string, order: SortOrder) => void;
  getScrollViewRef?: Ref<ScrollView>;
};

/** A table's header for pages that draw the rows themselves. */
export function makeTableHeader(kit: Kit) {
  const HeaderRow = makeHeaderRow(kit);

  return function TableHeader<Row>({
    columns,
    fixedColNums: fixed = 0,
    style,
    onSort,
    getScrollViewRef,
    ...scroller
  }: TableHeaderProps<Row>) {
    const [sort, setSort] = useState<{key: string; order: SortOrder}>({key: '', order: ''});
    const [fixedWidth, setFixedWidth] = useState(0);
    return (
      <View>
        <ScrollView
          {...scroller}
          ref={getScrollViewRef}
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          style={styles.scroller}
        >
          <HeaderRow
            columns={columns}
            fixed={fixed}
            style={style}
            onFixedLayout={({nativeEvent}) => setFixedWidth(nativeEvent.layout.width)}
            orderOf={({key, sortOrder}) => sortOrder ?? (key === sort.key ? sort.order : '')}
            onSort={({key, sortOrder}) => {
              const order = orderAfter(sortOrder || sort.order);
              setSort({key, order});
              onSort?.(key, order);
            }}
          />
        </ScrollView>
        {fixed > 0 && <TableFixedDiv offset={fixedWidth} />}
      </View>
    );
  };
}

const styles = StyleSheet.create({scroller: {flexGrow: 0}});
