import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Divider, fonts, Text, View} from 'vantel';
import type {CostFigures} from '../api/gateway';
import {MoneyValue} from './MoneyValue';
import {RatioValue} from './RatioValue';

/** One row of figures; without a key it is a divider. */
export type DataRowConfig = {
  /** The record's field with the amount. */
  key?: string;
  label?: string;
  /** The field with its ratio to the day before. */
  ratioKey?: string;
  /** Leaves room for a ratio, whether there is one or not. */
  showRatio?: boolean;
  showDivider?: boolean;
  /** In place of the amount. */
  render?: (value: unknown, record: CostFigures) => ReactNode;
};

export type DataRowsProps = {configList: readonly DataRowConfig[]; data: CostFigures};

/** Figures of a record, as a table of rows says. */
export const DataRows = ({configList, data}: DataRowsProps) =>
  configList.map(({key, label, ratioKey, showRatio = true, showDivider, render}, at) => {
    // The order is fixed, and dividers have nothing else to tell them apart.
    if (showDivider || !key) return <Divider key={`divider-${at}`} style={styles.divider} />;
    return (
      <View key={key} style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        <View style={styles.values}>
          {showRatio && (
            <View style={styles.ratio}>
              {ratioKey !== undefined && <RatioValue value={data[ratioKey]} />}
            </View>
          )}
          {render ? render(data[key], data) : <MoneyValue value={data[key]} />}
        </View>
      </View>
    );
  });

const styles = StyleSheet.create({
  divider: {marginVertical: 10},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: 5},
  label: {width: 100, ...fonts.h6, color: colors.grey_9},
  // Figures that don't fit beside one another stand in two lines: together they would read as one.
  values: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 8,
  },
  ratio: {flexGrow: 1, alignItems: 'flex-end'},
});
