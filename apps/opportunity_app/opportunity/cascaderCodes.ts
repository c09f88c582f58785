import type {EnumOption} from '@library/shared/enums';
import {type CodeNames, formatCodeNameMap} from '../enums';

export type Code = EnumOption['value'];
export type CascaderCodes = {
  readonly firstLevelCode: readonly Code[];
  readonly secondLevelCode: readonly Code[];
};

const levelsOf = (firstLevel: readonly Code[], secondLevel: readonly Code[]): CascaderCodes => ({
  firstLevelCode: [...new Set(firstLevel)],
  secondLevelCode: [...new Set(secondLevel)],
});

/** Sorts chosen codes by level. A chosen code of the second level also counts for the one above it. */
export const formatCascaderCode = (codes: readonly Code[], names: CodeNames): CascaderCodes =>
  levelsOf(
    codes.map(code => names.get(code)?.parentCode ?? code),
    codes.filter(code => names.get(code)?.parentCode !== undefined),
  );

/** `formatCascaderCode` with fewer codes: a first-level code stands for its children if all are chosen. */
export function formatCascaderCodeV2(codes: readonly Code[], options: readonly EnumOption[]): CascaderCodes {
  const {firstLevelCode, secondLevelCode} = formatCascaderCode(codes, formatCodeNameMap(options));
  const isWhole = ({children}: EnumOption) =>
    !!children?.length && children.every(({value}) => codes.includes(value));
  const standFor = options.filter(isWhole).flatMap(({children}) => (children ?? []).map(({value}) => value));
  return {firstLevelCode, secondLevelCode: secondLevelCode.filter(code => !standFor.includes(code))};
}

/** The chosen codes from the stored levels. A first-level code without chosen children stands for all of them. */
export function pickedCodes(
  options: readonly EnumOption[],
  firstLevel: readonly Code[] = [],
  secondLevel: readonly Code[] = [],
): readonly Code[] {
  const picked = firstLevel.flatMap(code => {
    const children = (options.find(({value}) => value === code)?.children ?? []).map(({value}) => value);
    if (children.length === 0) return [code];
    return children.some(child => secondLevel.includes(child)) ? [] : children;
  });
  return [...new Set([...picked, ...secondLevel])];
}

/** The codes whose names are shown: those of the second level, or the first-level code that stands for all below it. */
export const pickedNames = (
  options: readonly EnumOption[],
  firstLevel: readonly Code[] = [],
  secondLevel: readonly Code[] = [],
): readonly Code[] => [
  ...firstLevel.filter(
    code =>
      !options.find(({value}) => value === code)?.children?.some(({value}) => secondLevel.includes(value)),
  ),
  ...secondLevel,
];
