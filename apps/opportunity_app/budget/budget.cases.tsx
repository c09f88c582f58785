import {useState} from 'react';
import {View} from 'vantel';
import type {CaseProps} from '../../../tools/gallery/case';
import {Budget} from './Budget';
import {BudgetInfo} from './BudgetInfo';
import type {BudgetRow} from './model';

const rows: readonly BudgetRow[] = [5, 6, 7].map((month, at) => ({
  budgetCycleId: '1',
  budgetType: '2',
  budgetAdType: '1',
  startTime: new Date(2024, month - 1, at === 0 ? 15 : 1).getTime(),
  endTime: new Date(2024, month, 0, 23, 59).getTime(),
  estimatedAmount: [300_000, 700_000, 123_456][at] ?? 0,
}));

const Edited = ({
  log,
  opportunityType,
  start = [],
}: CaseProps & {opportunityType: string; start?: readonly BudgetRow[]}) => {
  const [value, setValue] = useState(start);
  return (
    <Budget
      value={value}
      opportunityType={opportunityType}
      onChange={next => {
        setValue(next);
        log(
          'onChange',
          next.map(row => row.estimatedAmount),
        );
      }}
    />
  );
};

export const fresh = (props: CaseProps) => <Edited {...props} opportunityType="1" />;
export const byMonth = (props: CaseProps) => (
  <Edited {...props} opportunityType="14" start={rows.map(row => ({...row, estimatedAmount: 10_000}))} />
);
export const several = (props: CaseProps) => <Edited {...props} opportunityType="12" />;

export const read = () => (
  <View style={{padding: 12}}>
    <BudgetInfo budgetList={rows} opportunityType="1" />
    <BudgetInfo />
  </View>
);
