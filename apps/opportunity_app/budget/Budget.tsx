import {FormSection} from '../components/FormSection';
import {BudgetSplitEditor} from './BudgetSplitEditor';
import {BudgetTypeEnum} from './model';
import {type BudgetEditorProps, PlainBudgetEditor} from './PlainBudgetEditor';

export type BudgetProps = Partial<BudgetEditorProps> & {
  opportunityType?: string;
};

/** The form's section for the customer's budget, with amounts in 万. */
export const Budget = ({value = [], onChange = () => {}, opportunityType}: BudgetProps) => (
  <FormSection title="投放信息">
    {value[0]?.budgetType === BudgetTypeEnum.none ? (
      <PlainBudgetEditor value={value} onChange={onChange} />
    ) : (
      <BudgetSplitEditor value={value} opportunityType={opportunityType} onChange={onChange} />
    )}
  </FormSection>
);
