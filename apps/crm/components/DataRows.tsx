import type {ReactNode} from 'react';
import {StyleSheet} from 'react-native';
import {colors, Divider, fonts, Text, View} from 'vantel';
import type {CostFigures} from '../api/gateway';
import {MoneyValue} from './MoneyValue';
import {RatioValue} from './RatioValue';

/** A row of figures. Without a key it is a divider. */
export type DataRowConfig = {
  /** The record's field with the amount. */
  key?: keyof CostFigures;
  label?: string;
  /** The record's field with the change from the day before. */
  ratioKey?: keyof CostFigures;
  /** Keeps the room for a ratio, even if there is none. */
  showRatio?: boolean;
  showDivider?: boolean;
  /** Draws the row's value in place of an amount. */
  render?: (value: unknown, record: CostFigures) => ReactNode;
};

export type DataRowsProps = {configList: readonly DataRowConfig[]; data: CostFigures};

/** Draws the figures of a record, one row for each entry of `configList`. */
export const DataRows = ({configList, data}: DataRowsProps) =>
  configList.map(({key, label, ratioKey, showRatio = true, showDivider, render}, at) => {
    // The place serves as key: the order is fixed, and dividers have no other key.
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
  // Figures that are too long for one line stand below each other, so that they aren't read as one.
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
