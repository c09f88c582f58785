import {Fragment, type ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {View} from 'vantel';

export type MetricGridProps<Item> = {
  data: readonly Item[];
  cols?: number;
  renderItem: (item: Item, column: number) => ReactNode;
  colGap?: number;
  rowGap?: number;
};

/** Cells of equal width, also in a last row that isn't full. */
export function MetricGrid<Item extends {metric_id: number | string}>({
  data,
  cols = 2,
  renderItem,
  colGap = 12,
  rowGap = 12,
}: MetricGridProps<Item>) {
  if (data.length === 0) return null;
  const rows = Array.from({length: Math.ceil(data.length / cols)}, (_, at) =>
    Array.from({length: cols}, (_cell, column) => data[at * cols + column]),
  );
  return (
    <View style={{gap: rowGap}}>
      {rows.map((row, at) => (
        <View key={row[0]?.metric_id ?? at} style={[styles.row, {gap: colGap}]}>
          {row.map((item, column) => (
            <View key={item?.metric_id ?? column} style={styles.cell}>
              {item && <Fragment>{renderItem(item, column)}</Fragment>}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({row: {flexDirection: 'row'}, cell: {flex: 1}});
