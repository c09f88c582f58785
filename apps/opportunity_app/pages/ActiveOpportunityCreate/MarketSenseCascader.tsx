import {FieldCascader} from '../../components/fields';
import {useCommonContext} from '../../context';
import {formatCodeNameMap, scenarioKeyOf} from '../../enums';
import type {Code} from '../../opportunity/cascaderCodes';

type MarketSenseCascaderProps = {
  value?: readonly Code[];
  opportunityType?: string;
  placeholder?: string;
  onChange: (codes: readonly Code[]) => void;
};

/** The marketing scenarios of the opportunity. */
export function MarketSenseCascader({
  value = [],
  opportunityType,
  placeholder,
  onChange,
}: MarketSenseCascaderProps) {
  const enumKey = scenarioKeyOf(opportunityType);
  const names = formatCodeNameMap(useCommonContext().enumMap[enumKey] ?? []);
  return (
    <FieldCascader
      label="营销场景"
      enumKey={enumKey}
      mode="multi-number"
      placeholder={placeholder}
      value={value}
      content={value.flatMap(code => names.get(code)?.label ?? [])}
      onValueChange={onChange}
    />
  );
}
