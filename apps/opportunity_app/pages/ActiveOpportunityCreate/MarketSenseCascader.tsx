import {useState} from 'react';
import {CascaderDrawer} from '../../components/CascaderDrawer';
import {useCommonContext} from '../../context';
import {formatCodeNameMap, scenarioKeyOf} from '../../enums';
import type {Code} from '../../opportunity/cascaderCodes';
import {PressableValue} from './PressableValue';

type MarketSenseCascaderProps = {
  value?: readonly Code[];
  opportunityType?: string;
  placeholder?: string;
  onChange: (codes: readonly Code[]) => void;
};

/** The scenarios in which the customer advertises. */
export function MarketSenseCascader({
  value = [],
  opportunityType,
  placeholder = '请选择',
  onChange,
}: MarketSenseCascaderProps) {
  const options = useCommonContext().enumMap[scenarioKeyOf(opportunityType)] ?? [];
  const [isOpen, setOpen] = useState(false);
  const names = formatCodeNameMap(options);
  return (
    <>
      <PressableValue
        hasCount
        label="营销场景"
        texts={value.flatMap(code => names.get(code)?.label ?? [])}
        placeholder={placeholder}
        onPress={() => setOpen(true)}
      />
      <CascaderDrawer
        visible={isOpen}
        title="选择营销场景"
        options={options}
        value={value}
        onCancel={() => setOpen(false)}
        onConfirm={codes => {
          onChange(codes);
          setOpen(false);
        }}
      />
    </>
  );
}
