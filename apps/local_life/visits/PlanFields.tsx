import {FormRow} from '@library/shared/ui';
import {InputWithTitle, TaskCardItem} from '../LocalLifeKit';
import {CUSTOMER_TYPE, FOLLOW_TYPE, VISIT_STATE} from './options';
import type {PlanForm} from './planForm';

type Props = {form: PlanForm; visits: string; onChange: (next: Partial<PlanForm>) => void};

/** The fields that every plan has. */
export function PlanFields({form, visits, onChange}: Props) {
  return (
    <>
      <TaskCardItem
        alignRight
        label="跟进类型"
        options={FOLLOW_TYPE}
        value={form.follow_type}
        onChange={follow_type => onChange({follow_type})}
      />
      <FormRow alignRight label="拜访次数" content={visits} right={null} />
      <TaskCardItem
        alignRight
        required
        label="客户身份"
        options={CUSTOMER_TYPE}
        value={form.customer_type}
        onChange={customer_type => onChange({customer_type})}
      />
      <TaskCardItem
        alignRight
        required
        label="合作情况"
        options={VISIT_STATE}
        value={form.visit_state}
        onChange={visit_state => onChange({visit_state})}
      />
      <InputWithTitle
        title="备注"
        placeholder="填写备注信息"
        value={form.theme}
        onChange={theme => onChange({theme})}
      />
    </>
  );
}
