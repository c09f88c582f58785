import type {ReactNode, Ref} from 'react';
import {StyleSheet, View} from 'react-native';
import {webStyle} from '@platform/dom/webStyle';
import {TextNode} from '../core/children';
import {fadeAcross} from '../core/color';
import type {Kit} from '../core/kit';
import {columnWidth, GridRow, type TableColumn} from '../Table/grid';
import {headerLooks} from '../Table/HeaderRow';

export type ScrollTableColumn<Row> = TableColumn<Row> & {
  /** The column's content in the row below all others, such as a sum. */
  footer?: ReactNode;
};

export type FooterRowProps<Row> = {
  columns: readonly ScrollTableColumn<Row>[];
  fixed: number;
  /** The part of the row that is scrolled sideways together with the others. */
  ref: Ref<View>;
};

/** The row below all others, with sums and the like. */
export const makeFooterRow = ({useTheme, classOf}: Kit) =>
  function FooterRow<Row>({columns, fixed, ref}: FooterRowProps<Row>) {
    const looks = useTheme(headerLooks);
    const cells = columns.map(({key, footer, align = 'left', style, textStyle, className, ...column}) => (
      <View
        key={key}
        style={[
          classOf('table-tf', className),
          classOf('table-cell'),
          looks.cell,
          styles.cell,
          style,
          columnWidth(column),
        ]}
      >
        <TextNode style={[classOf('table-cell-text'), looks.title, {textAlign: align}, textStyle]}>
          {footer}
        </TextNode>
      </View>
    ));
    return (
      <View>
        <View style={styles.shadow} />
        <View ref={ref} style={[classOf('table-footer'), styles.window]}>
          <GridRow cells={cells} fixed={fixed} style={[looks.row, styles.row]} />
        </View>
      </View>
    );
  };

const styles = StyleSheet.create({
  cell: {paddingVertical: 12},
  window: {overflow: 'hidden'},
  row: webStyle({minWidth: '100%', width: 'max-content'}),
  shadow: {
    position: 'absolute',
    top: -8,
    left: 0,
    right: 0,
    height: 8,
    pointerEvents: 'none',
    ...fadeAcross('rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.06)', 'bottom'),
  },
});
