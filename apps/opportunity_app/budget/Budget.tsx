import {FormSection} from '../components/FormSection';
import {BudgetSplitEditor} from './BudgetSplitEditor';
import {BudgetTypeEnum} from './model';
import {type BudgetEditorProps, PlainBudgetEditor} from './PlainBudgetEditor';

export type BudgetProps = Partial<BudgetEditorProps> & {
  /** Only the full form has a heading for it. */
  type?: string;
  opportunityType?: string;
};

/** What the customer means to spend, and when: amounts in 万. */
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
