import {NumberInput} from '@library/shared/forms';
import {addExactly, keepDecimals, movePoint, plainText} from '@library/shared/format';
import {BottomSheet} from '@library/shared/ui';
import {useState} from 'react';
import {Pressable, ScrollView, StyleSheet} from 'react-native';
import {colors, Dialog, Text, View} from 'vantel';
import {sameContent} from 'vantel/inner';
import {AmountInput} from './AmountInput';
import {type BudgetCycle, type BudgetRow, type BudgetType, BudgetTypeEnum} from './model';

export type BudgetAmountDrawerProps = {
  visible: boolean;
  splitType: BudgetType;
  dates: BudgetCycle['timeRange'];
  budgetList: readonly BudgetRow[];
  isGmvSplit: boolean;
  onCancel: () => void;
  onConfirm: (rows: readonly BudgetRow[]) => void;
};

const YUAN = 4;

/** The part of a total for each day, rounded down to whole yuan. The remainder isn't spread. */
export const dailyShare = (total: number, days: number): number =>
  movePoint(keepDecimals(movePoint(total, YUAN) / days, 0), -YUAN);

/**
 * The amounts of a budget's periods. They go into the form when the user confirms them. Closing the drawer in another
 * way keeps them typed, cancelling doesn't.
 */
export function BudgetAmountDrawer({
  visible,
  splitType,
  dates: [start, end],
  budgetList,
  isGmvSplit,
  onCancel,
  onConfirm,
}: BudgetAmountDrawerProps) {
  const [draft, setDraft] = useState({of: budgetList, rows: budgetList});
  if (!sameContent(draft.of, budgetList)) setDraft({of: budgetList, rows: budgetList});
  const {rows} = draft;
  const setRows = (next: readonly BudgetRow[]) => setDraft({of: budgetList, rows: next});
  const [total, setTotal] = useState<number>();
  const sum = addExactly(...rows.map(row => row.estimatedAmount || 0));

  const spread = () => {
    if (total === undefined || rows.length === 0) return;
    const estimatedAmount = dailyShare(total, rows.length);
    const fill = () => setRows(rows.map(row => ({...row, estimatedAmount})));
    if (!rows.some(row => row.estimatedAmount)) return fill();
    Dialog.confirm({
      title: '提示',
      content: '是否确认平摊到每日，确认将覆盖已填写的投放金额？',
      onOk: fill,
    });
  };

  return (
    <BottomSheet
      keepContent
      visible={visible}
      title="投放金额"
      confirmText="确认"
      height={window => window * 0.87}
      onClose={onCancel}
      onCancel={() => {
        setRows(budgetList);
        onCancel();
      }}
      onConfirm={() => onConfirm(rows)}
    >
      {splitType === BudgetTypeEnum.day && (
        <View style={styles.quick}>
          <Pressable accessibilityRole="button" disabled={total === undefined} onPress={spread}>
            <Text style={[styles.action, total === undefined && styles.pale]}>总金额平摊至每日(万)</Text>
          </Pressable>
          <NumberInput
            placeholder="请输入总金额以快速填充"
            value={total}
            style={styles.total}
            onChange={setTotal}
          />
        </View>
      )}
      {/* The key makes the list scroll back to its start when the periods change. */}
      <ScrollView key={`${splitType} ${start?.getTime()} ${end?.getTime()}`} style={styles.rows}>
        {rows.map((row, at) => (
          <AmountInput
            key={row.startTime}
            type={splitType}
            value={row}
            isGmvSplit={isGmvSplit}
            onChange={changed => setRows(rows.with(at, changed))}
          />
        ))}
      </ScrollView>
      <SumBar sum={sum} />
    </BottomSheet>
  );
}

/** The sum in 万, not rounded. */
export const SumBar = ({sum}: {sum: number}) => (
  <View style={styles.bar}>
    <Text style={styles.sum}>{`汇总金额(万): ${sum ? plainText(sum) : '--'}`}</Text>
  </View>
);

const styles = StyleSheet.create({
  quick: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 44,
    paddingHorizontal: 16,
    backgroundColor: colors.grey_1,
  },
  action: {fontSize: 14, color: colors.primary_6},
  pale: {opacity: 0.4},
  total: {flex: 1, minWidth: 0},
  rows: {flex: 1, paddingHorizontal: 16},
  bar: {padding: 16, borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.grey_4},
  sum: {fontSize: 15, lineHeight: 22, color: colors.grey_11},
});
