import {enumLabel, enumLeaves, hasAllCodes, type SystemEnumItem} from '@library/shared/enums';

export {renderEnum} from '@library/shared/enums';

type Codes = string | number | readonly (string | number)[] | null | undefined;
type LabelStyle = {
  /** `totalLabel` stands for all choices of the first level together. */
  showTotal?: boolean;
  totalLabel?: string;
};

/** The label of a code, or the labels of several; an unknown code gives an empty one. */
export function getEnumLabel(
  list: readonly SystemEnumItem[] | undefined,
  value: Codes,
  {showTotal = false, totalLabel = ''}: LabelStyle = {},
): string | string[] {
  if (showTotal && hasAllCodes(list, [value].flat())) return totalLabel;
  return Array.isArray(value) ? value.map(code => enumLabel(list, code)) : enumLabel(list, value);
}

export const getCascaderEnumChildList = enumLeaves;
