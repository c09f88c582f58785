/*
 * Shows the present granularity on a trigger and opens a sheet to choose another; the value
 * belongs to the caller, and only whether the sheet is open is kept here.
 */
import {OptionSheet} from '@library/shared/pickers';
import {useState} from 'react';
import {getCustomerItemTypeEnum} from '../../../../projects/model/granularity';
import {FilterTrigger} from './FilterTrigger';

type CustomerItemTypeFilterProps = {
  value: number | undefined;
  onDimensionChange: (value: number) => void;
  /** The granularity in which the project itself counts its customers. */
  customerItemType: number | undefined;
  category: number;
};

/** Chooses whether customers are counted by group, company, account … */
export function CustomerItemTypeFilter({
  value,
  onDimensionChange,
  customerItemType,
  category,
}: CustomerItemTypeFilterProps) {
  const [isOpen, setOpen] = useState(false);
  // The options depend on the project, so `value` may not be among them; the label then falls back
  // to the prompt, although `isSet` stays true. Confirming without a choice changes nothing.
  const options = getCustomerItemTypeEnum({category, customerItemType});
  return (
    <>
      <FilterTrigger
        name="粒度"
        label={options.find(option => option.value === value)?.label ?? '请选择粒度'}
        isSet={value !== undefined}
        isOpen={isOpen}
        onPress={() => setOpen(true)}
      />
      <OptionSheet
        isCentred
        title="选择客户粒度"
        visible={isOpen}
        options={options}
        value={value}
        onClose={() => setOpen(false)}
        onConfirm={chosen => chosen !== undefined && onDimensionChange(chosen)}
      />
    </>
  );
}
