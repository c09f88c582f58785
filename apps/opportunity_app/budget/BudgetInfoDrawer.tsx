import {formatNumber} from '@library/shared/forms';
import {movePoint} from '@library/shared/format';
import {BottomSheet} from '@library/shared/ui';
import {ScrollView, StyleSheet} from 'react-native';
import {colors, fonts, Text, View} from 'vantel';
import {SumBar} from './BudgetAmountDrawer';
import type {BudgetRow} from './model';
import {PeriodLabel} from './PeriodLabel';

export type BudgetInfoDrawerProps = {
  visible: boolean;
  setVisible: (isVisible: boolean) => void;
  /** The amounts are in yuan. */
  budgetList: readonly BudgetRow[];
  /** The sum in 万. */
  sum: number;
  /** Whether to show the two parts of each amount, too. */
  isSplit: boolean;
};

const written = (yuan?: number | null) => formatNumber(movePoint(yuan ?? 0, -4));

/** The amounts of all periods. */
export const BudgetInfoDrawer = ({visible, setVisible, budgetList, sum, isSplit}: BudgetInfoDrawerProps) => (
  <BottomSheet
    visible={visible}
    title="投放金额"
    cancelText=""
    confirmText="关闭"
    height={window => window * 0.87}
    onClose={() => setVisible(false)}
    onConfirm={() => setVisible(false)}
  >
    <ScrollView style={styles.rows}>
      {budgetList.map(({startTime, endTime, budgetType, estimatedAmount, gmvAmount, trafficAmount}) => (
        <View key={startTime} style={styles.row}>
          <PeriodLabel type={budgetType} startTime={startTime} endTime={endTime} />
          <View style={styles.amounts}>
            <Amount label="投放金额(万)" value={written(estimatedAmount)} />
            {isSplit && <Amount label="GVM金额(万)" value={written(gmvAmount)} />}
            {isSplit && <Amount label="流量金额(万)" value={written(trafficAmount)} />}
          </View>
        </View>
      ))}
    </ScrollView>
    <SumBar sum={sum} />
  </BottomSheet>
);

const Amount = ({label, value}: {label: string; value: string}) => (
  <View style={styles.amount}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  rows: {flex: 1, paddingHorizontal: 16},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.grey_4,
  },
  // The same width in every row keeps the labels below each other.
  amounts: {width: '62%', gap: 4},
  amount: {flexDirection: 'row', justifyContent: 'space-between', gap: 12},
  label: {...fonts.h5, color: colors.grey_9},
  value: {fontSize: 15, lineHeight: 22, color: colors.grey_11},
});
