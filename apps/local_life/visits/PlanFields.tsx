import {FormRow} from '@library/shared/ui';
import {ChoiceRow} from './ChoiceRow';
import {CUSTOMER_TYPE, FOLLOW_TYPE, VISIT_STATE} from './options';
import type {PlanForm} from './planForm';
import {PlanText} from './PlanText';

type Props = {form: PlanForm; visits: string; onChange: (next: Partial<PlanForm>) => void};

/** What each plan says of its merchant. */
export function PlanFields({form, visits, onChange}: Props) {
  return (
    <>
      <ChoiceRow
        label="跟进类型"
        options={FOLLOW_TYPE}
        value={form.follow_type}
        onChange={follow_type => onChange({follow_type})}
      />
      <FormRow label="拜访次数" content={visits} right={null} />
      <ChoiceRow
        required
        label="客户身份"
        options={CUSTOMER_TYPE}
        value={form.customer_type}
        onChange={customer_type => onChange({customer_type})}
      />
      <ChoiceRow
        required
        label="合作情况"
        options={VISIT_STATE}
        value={form.visit_state}
        onChange={visit_state => onChange({visit_state})}
      />
      <PlanText
        title="备注"
        placeholder="填写备注信息"
        value={form.theme}
        onChange={theme => onChange({theme})}
      />
    </>
  );
}
