import {type EnumLists, type EnumOption, findNode, formatEnum} from '@library/shared/enums';
import {type EnumKey, type EnumMap, shortKeyOf} from './keys';

type Options = readonly EnumOption[];
type Value = EnumOption['value'];

const OTHERS = '其他';

/** 其他 belongs at the end. */
export function formatEnumOther(options: Options = []): EnumOption[] {
  const others = options.find(({label}) => label === OTHERS);
  return others ? [...options.filter(option => option !== others), others] : [...options];
}

const withTextValues = (options: Options) =>
  options.map(option => ({...option, value: String(option.value)}));

/** The back end writes some codes as numbers that its records hold as texts. */
const adjustments: Partial<Record<EnumKey, (options: Options) => Options>> = {
  product: formatEnumOther,
  marketingScenarioV2: formatEnumOther,
  budgetDepartment: formatEnumOther,
  opportunityType: withTextValues,
  stage: withTextValues,
  source: withTextValues,
  brand: withTextValues,
};

export const formatEnumMap = (lists: EnumLists): EnumMap =>
  Object.fromEntries(
    Object.entries(lists).map(([name, items]) => {
      const key = shortKeyOf(name);
      const options = formatEnum(items);
      return [key, adjustments[key]?.(options) ?? options];
    }),
  );

/** The number 2 and the text "2" are different values. The top level comes first, then the levels below it. */
export const findEnumLabel = (options: Options, value: unknown): string | undefined =>
  (options.find(option => option.value === value) ?? findNode(options, option => option.value === value))
    ?.label;

/** One value as a text, several as a list of texts without those that nobody knows. */
export function getEnumLabel(options: Options | undefined, value: readonly unknown[]): string[];
export function getEnumLabel(options: Options | undefined, value: unknown): string;
export function getEnumLabel(options: Options = [], value: unknown) {
  if (!Array.isArray(value)) return findEnumLabel(options, value) ?? '';
  const labels = value.map(one => findEnumLabel(options, one)).filter(label => !!label);
  return [...new Set(labels)];
}

export type CodeNames = ReadonlyMap<Value, {readonly label: string; readonly parentCode?: Value}>;

/** The first two levels by their codes. */
export const formatCodeNameMap = (options: Options): CodeNames =>
  new Map(
    options.flatMap(({value, label, children}) => [
      [value, {label}] as const,
      ...(children ?? []).map(child => [child.value, {label: child.label, parentCode: value}] as const),
    ]),
  );

/** The way from the top down to a value. No page asks for it now. */
export function getCascaderFullPath(options: Options = [], value?: Value, path: Options = []): Options {
  const search = (level: Options, above: Options): Options | undefined => {
    for (const option of level) {
      const here = [...above, option];
      const found = option.value === value ? here : search(option.children ?? [], here);
      if (found) return found;
    }
    return undefined;
  };
  return search(options, path) ?? path;
}

export type ExtMapFilter = {
  /** "includeRecordType" */
  filterKey: string;
  /** One of several is enough; without one all pass. */
  filterValue?: unknown;
};

function passes({extMap}: EnumOption, {filterKey, filterValue}: ExtMapFilter): boolean {
  const admitted = extMap?.[filterKey];
  if (!Array.isArray(admitted)) return true;
  if (Array.isArray(filterValue))
    return filterValue.length === 0 || filterValue.some(one => admitted.includes(one));
  return !filterValue || admitted.includes(filterValue);
}

/** What can be chosen at every level, and is meant for such as the filters name. */
export const filterEnumByExtMap = (
  options: Options = [],
  filters: ExtMapFilter | readonly ExtMapFilter[],
): EnumOption[] =>
  options
    .filter(option => !option.disabled && [filters].flat().every(filter => passes(option, filter)))
    .map(option =>
      option.children ? {...option, children: filterEnumByExtMap(option.children, filters)} : option,
    );
