import {type ReactNode, useMemo} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import {colors, Icon, Table, type TableColumn, type TableProps, View} from 'vantel';
import {type FlatRow, flatten, toggled, type TreeRow} from './tree';

export type ExpandableTableProps<Row extends TreeRow> = Omit<
  TableProps<FlatRow<Row>>,
  'data' | 'columns' | 'scrollVertical'
> & {
  data: readonly Row[];
  columns: readonly TableColumn<FlatRow<Row>>[];
  /** The keys of the open rows, which the parent keeps. */
  expandRowKeys: readonly string[];
  onExpandRowKeysChange: (keys: readonly string[]) => void;
  /** Called before the icon opens or closes a row. */
  onExpand?: (expand: boolean, key: string, row: FlatRow<Row>) => void;
  /** Replaces the usual icon. */
  renderExpandIcon?: (row: FlatRow<Row>) => ReactNode;
  /** The indent and the colour of a row. */
  indentStyle?: (row: FlatRow<Row>) => StyleProp<ViewStyle>;
};

/** A tree whose branches open and close. */
export function ExpandableTable<Row extends TreeRow>({
  data,
  columns,
  rowKey = 'key',
  expandRowKeys,
  onExpandRowKeysChange,
  onExpand,
  renderExpandIcon,
  indentStyle,
  ...table
}: ExpandableTableProps<Row>) {
  const rows = useMemo(() => flatten(data, expandRowKeys, rowKey), [data, expandRowKeys, rowKey]);
  const [first, ...others] = columns;

  const iconOf = (row: FlatRow<Row>) => {
    const own = renderExpandIcon?.(row);
    if (own) return own;
    if (!row._canExpanded) return null;
    const key = String((row as Record<string, unknown>)[rowKey]);
    const toggle = () => {
      onExpand?.(!row._expanded, key, row);
      onExpandRowKeysChange(toggled(expandRowKeys, key));
    };
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={row._expanded ? '收起' : '展开'}
        hitSlop={8}
        style={styles.icon}
        onPress={toggle}
      >
        <Icon name={row._expanded ? 'down' : 'right'} size={12} color={colors.grey_10} />
      </Pressable>
    );
  };
  const withIcon = first && {
    ...first,
    render: (value: never, row: FlatRow<Row>, index: number) => (
      <View style={[styles.cell, indentStyle?.(row)]}>
        {iconOf(row)}
        {first.render ? first.render(value, row, index) : value}
      </View>
    ),
  };
  return (
    <Table
      {...table}
      rowKey={rowKey}
      data={rows}
      columns={withIcon ? [withIcon, ...others] : []}
      scrollVertical={false}
    />
  );
}

const styles = StyleSheet.create({
  cell: {flex: 1, flexDirection: 'row', alignItems: 'stretch'},
  icon: {justifyContent: 'center', paddingLeft: 8},
});
