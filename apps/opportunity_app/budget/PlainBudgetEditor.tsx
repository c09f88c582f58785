import {NumberInput} from '@library/shared/forms';
import {writeDate} from '@library/shared/dates';
import {FormRow} from '@library/shared/ui';
import {Fragment, useState} from 'react';
import {StyleSheet} from 'react-native';
import type {BudgetRow} from './model';
import {MuchWarning} from './MuchWarning';
import {PeriodCalendar} from './PeriodCalendar';

export type BudgetEditorProps = {
  value: readonly BudgetRow[];
  onChange: (rows: readonly BudgetRow[]) => void;
};

const isDated = ({startTime, endTime}: BudgetRow) => startTime > 0 && endTime > 0;

/** Edits budgets that were stored without a split: each row has an amount and a period. */
export function PlainBudgetEditor({value, onChange}: BudgetEditorProps) {
  const [choosing, setChoosing] = useState({at: 0, isOpen: false});
  const set = (at: number, change: Partial<BudgetRow>) =>
    onChange(value.map((row, place) => (place === at ? {...row, ...change} : row)));
  const chosen = value[choosing.at];
  return (
    <>
      {value.map((row, at) => (
        <Fragment key={`${row.budgetCycleId} ${at}`}>
          <FormRow
            label="投放周期"
            labelWidth={114}
            content={isDated(row) ? `${writeDate(row.startTime)}~${writeDate(row.endTime)}` : ''}
            numberOfLines={2}
            right={null}
            onPress={() => setChoosing({at, isOpen: true})}
          />
          <FormRow label="总金额" labelWidth={114} right="万元">
            <NumberInput
              accessibilityLabel="总金额"
              placeholder="请输入"
              value={row.estimatedAmount}
              style={styles.input}
              onChange={amount => set(at, {estimatedAmount: amount ?? 0})}
            />
          </FormRow>
          <MuchWarning amount={row.estimatedAmount} />
        </Fragment>
      ))}
      <PeriodCalendar
        visible={choosing.isOpen}
        value={chosen && isDated(chosen) ? [new Date(chosen.startTime), new Date(chosen.endTime)] : []}
        onClose={() => setChoosing({...choosing, isOpen: false})}
        onConfirm={([start, end]) => set(choosing.at, {startTime: start.getTime(), endTime: end.getTime()})}
      />
    </>
  );
}

const styles = StyleSheet.create({input: {flex: 1, minWidth: 0}});
