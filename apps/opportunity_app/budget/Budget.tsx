import {FormSection} from '../components/FormSection';
import {BudgetSplitEditor} from './BudgetSplitEditor';
import {BudgetTypeEnum} from './model';
import {type BudgetEditorProps, PlainBudgetEditor} from './PlainBudgetEditor';

export type BudgetProps = Partial<BudgetEditorProps> & {
  /** The heading, which only the full form has. */
  type?: string;
  opportunityType?: string;
};

/** The form's section for the customer's budget, with amounts in 万. */
export const Budget = ({
  value = [],
  onChange = () => {},
  type = 'defaultOpportunityCreate',
  opportunityType,
}: BudgetProps) => (
  <FormSection title={type === 'defaultOpportunityCreate' ? '投放信息' : undefined}>
    {value[0]?.budgetType === BudgetTypeEnum.none ? (
      <PlainBudgetEditor value={value} onChange={onChange} />
    ) : (
      <BudgetSplitEditor value={value} opportunityType={opportunityType} onChange={onChange} />
    )}
  </FormSection>
);
