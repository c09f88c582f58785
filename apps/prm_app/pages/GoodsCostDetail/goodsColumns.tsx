import {Pressable, StyleSheet} from 'react-native';
import {colors, Icon, type TableColumn, View} from 'vantel';
import type {GoodsRow} from '../../api/endpoints';
import {NameText} from '../../components/card/NameText';
import {moneyColumn} from '../../components/detail/CostTable';
import {type BreakdownDimension, breakdownDimensions} from '../../components/detail/useBreakdown';

const NAME_WIDTH = 143;

export const nameTitle = (dimension: BreakdownDimension) =>
  breakdownDimensions.find(({value}) => value === dimension)?.column ?? '';

export type GoodsColumnOptions = {
  dimension: BreakdownDimension;
  /** Of the whole table. */
  width: number;
  /** Not for rows that stand in a drawer already. */
  onDrillDown?: (row: GoodsRow) => void;
};

export function getColumns({dimension, width, onDrillDown}: GoodsColumnOptions): TableColumn<GoodsRow>[] {
  const title = nameTitle(dimension);
  const hasCustomers = onDrillDown !== undefined && dimension === 'AGENT';
  const figureWidth = (width - NAME_WIDTH) / (hasCustomers ? 2 : 1);
  const name: TableColumn<GoodsRow> = {
    key: 'dimensionName',
    title,
    width: NAME_WIDTH,
    render: (_name, row) => (
      <View style={styles.cell}>
        <View style={styles.name}>
          <NameText name={row.dimensionName ?? ''} title={onDrillDown ? '名称' : title} />
        </View>
        {onDrillDown && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${row.dimensionName ?? ''}明细`}
            hitSlop={10}
            onPress={() => onDrillDown(row)}
          >
            <Icon name="right" size={12} color={colors.grey_10} />
          </Pressable>
        )}
      </View>
    ),
  };
  const customers: TableColumn<GoodsRow> = {
    key: 'productCardCustomerCnt',
    title: '商品卡客户数',
    width: figureWidth,
    align: 'right',
    render: (count: number | null | undefined) => count ?? '',
  };
  const cost = moneyColumn('productCardCost', '商品卡消耗', figureWidth);
  return hasCustomers ? [name, cost, customers] : [name, cost];
}

const styles = StyleSheet.create({
  cell: {flexDirection: 'row', alignItems: 'center', gap: 6},
  name: {flex: 1},
});
