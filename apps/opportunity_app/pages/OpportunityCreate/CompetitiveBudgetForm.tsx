import {bindFields, FieldTextArea, FiledNumberInput, FiledSelect} from '../../components/fields';
import {FormSection} from '../../components/FormSection';
import type {BudgetRow} from '../../budget/model';
import type {CompetitiveMediaInfo} from '../../opportunity/model';
import {isBelow} from '../../opportunity/rules';

type CompetitiveBudgetFormProps = {
  value: CompetitiveMediaInfo;
  budgetList: readonly BudgetRow[];
  onChange: (change: Partial<CompetitiveMediaInfo>) => void;
};

const outline = (competitor: string) =>
  ['1. 客户需求：', `2. ${competitor}可支持：`, '3. Tolvane可支持：', '4. 详细原因说明：'].join('\n');

/** The customer's budgets with two competitors, and the reasons if they are higher than this one. */
export function CompetitiveBudgetForm({value, budgetList, onChange}: CompetitiveBudgetFormProps) {
  const field = bindFields(value, onChange);
  const isBelowCarHome = isBelow(budgetList, value.carHomeBudget);
  const isBelowYiChe = isBelow(budgetList, value.yiCheBudget);
  return (
    <FormSection title="竞媒预算">
      <FiledNumberInput label="之家预算" {...field('carHomeBudget')} />
      <FiledNumberInput label="易车预算" {...field('yiCheBudget')} />
      <FiledSelect
        required
        label="客户预算三车选择"
        enumKey="oppoCdcBudgetType"
        {...field('carCustomerBudgetType')}
      />
      <FiledSelect
        isMultiple
        required
        visible={isBelowCarHome}
        label="不及之家原因分类"
        enumKey="oppoCdcBudgetReasonType"
        {...field('lessThanCarHomeReasonType')}
      />
      <FieldTextArea
        required
        visible={isBelowCarHome}
        rows={4}
        label="不及之家具体原因"
        defaultValue={outline('汽车之家')}
        {...field('lessThanCarHomeReason')}
      />
      <FiledSelect
        isMultiple
        required
        visible={isBelowYiChe}
        label="不及易车原因分类"
        enumKey="oppoCdcBudgetReasonType"
        {...field('lessThanYiCheReasonType')}
      />
      <FieldTextArea
        required
        visible={isBelowYiChe}
        rows={4}
        label="不及易车具体原因"
        defaultValue={outline('易车')}
        {...field('lessThanYiCheReason')}
      />
    </FormSection>
  );
}
