import {FilterBar, FilterButtons} from '@library/shared/filters';
import {type Ref, useState} from 'react';
import {CheckBox, type DropDownHandle} from 'vantel';

/** The states of a customer's approval. */
const statuses = [
  {value: 1, label: '未提交审批'},
  {value: 2, label: '审批中'},
  {value: 3, label: '审批通过'},
];

const titleOf = (applied: readonly number[]) => {
  if (applied.length > 1) return `审批状态 +${applied.length}`;
  return statuses.find(({value}) => value === applied[0])?.label ?? '审批状态';
};

type FilterProps = {value: readonly number[]; onChange: (statuses: readonly number[]) => void};

/** Ticks count once they are confirmed: any other way out changes nothing. */
function StatusPanel({value, onChange}: FilterProps) {
  const [ticked, setTicked] = useState(value);
  return (
    <>
      <CheckBox data={statuses} value={ticked} onChange={setTicked} />
      <FilterButtons onReset={() => onChange([])} onConfirm={() => onChange(ticked)} />
    </>
  );
}

export type CustomerStatusFilterProps = FilterProps & {
  ref?: Ref<DropDownHandle>;
  portalRootName: string;
};

/** The filter of the customers by the state of their approval. */
export const CustomerStatusFilter = ({ref, value, onChange, portalRootName}: CustomerStatusFilterProps) => (
  <FilterBar
    ref={ref}
    portalRootName={portalRootName}
    collections={{
      status: {
        type: 'own',
        title: titleOf(value),
        count: value.length,
        render: close => (
          <StatusPanel
            value={value}
            onChange={chosen => {
              close();
              onChange(chosen);
            }}
          />
        ),
      },
    }}
  />
);
