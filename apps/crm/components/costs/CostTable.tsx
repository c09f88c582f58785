import {isValidElement, type ReactNode} from 'react';
import {type DimensionValue, StyleSheet, type TextStyle} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import {CardState} from '../CardState';
import {MISSING} from '../figures';

export type CostColumn<Row> = {
  dataIndex: keyof Row & string;
  title: ReactNode;
  /** Columns without a width share the remaining one. */
  width?: DimensionValue;
  textAlign?: 'left' | 'right' | 'center';
  render?: (value: unknown, row: Row, index: number) => ReactNode;
};

export type CostTableProps<Row> = {
  loading?: boolean;
  columns: readonly CostColumn<Row>[];
  dataSource: readonly Row[];
};

const sides = {left: 'flex-start', right: 'flex-end', center: 'center'} as const;

/** A small table of figures in a card. */
export function CostTable<Row extends object>({loading, columns, dataSource}: CostTableProps<Row>) {
  const drawLine = (contentOf: (column: CostColumn<Row>) => ReactNode, textStyle: TextStyle) =>
    columns.map(column => {
      const {dataIndex, width, textAlign = 'left'} = column;
      const content = contentOf(column);
      return (
        <View
          key={dataIndex}
          style={[styles.cell, {alignItems: sides[textAlign]}, width === undefined ? styles.rest : {width}]}
        >
          {isValidElement(content) ? content : <Text style={[styles.text, textStyle]}>{content}</Text>}
        </View>
      );
    });
  return (
    <View>
      <View style={[styles.line, styles.head]}>{drawLine(({title}) => title, styles.title)}</View>
      <CardState type="table" isLoading={loading} isEmpty={dataSource.length === 0} emptyText="无数据">
        {dataSource.map((row, at) => (
          // The place serves as key: all rows are replaced at once.
          <View key={at} style={[styles.line, styles.row]}>
            {drawLine(
              ({dataIndex, render}) =>
                render ? render(row[dataIndex], row, at) : ((row[dataIndex] as ReactNode) ?? MISSING),
              styles.value,
            )}
          </View>
        ))}
      </CardState>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', paddingHorizontal: 12},
  head: {backgroundColor: '#FAFAFA'},
  row: {borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.grey_2},
  cell: {justifyContent: 'center', minHeight: 40, paddingVertical: 8, paddingLeft: 4},
  rest: {flex: 1, paddingLeft: 0},
  // A figure that is too wide for its column breaks into lines, so that it doesn't cover the next one.
  text: {...fonts.h7, maxWidth: '100%'},
  title: {color: colors.grey_10},
  value: {color: colors.grey_11},
});
