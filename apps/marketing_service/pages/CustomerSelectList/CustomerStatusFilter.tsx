import {FilterBar, FilterButtons} from '@library/shared/filters';
import {type Ref, useState} from 'react';
import {CheckBox, type DropDownHandle} from 'vantel';

/** How far the approval of a customer has come: what is sent, and what it is called. */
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

/** Ticks count when they are confirmed: whoever leaves otherwise has changed nothing. */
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

/** The bar that narrows the customers by their approval. */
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
