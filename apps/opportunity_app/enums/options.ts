import {type EnumLists, type EnumOption, findNode, formatEnum} from '@library/shared/enums';
import {type EnumKey, type EnumMap, shortKeyOf} from './keys';

type Options = readonly EnumOption[];
type Value = EnumOption['value'];

const OTHERS = '其他';

/** Moves the option 其他 to the end. */
export function formatEnumOther(options: Options = []): EnumOption[] {
  const others = options.find(({label}) => label === OTHERS);
  return others ? [...options.filter(option => option !== others), others] : [...options];
}

const withTextValues = (options: Options) =>
  options.map(option => ({...option, value: String(option.value)}));

/** Changes to the back end's lists. Some have numbers as codes where records have texts. */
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

/**
 * The label of an option. The number 2 and the text "2" are different values, and the top level is searched before all
 * others.
 */
export const findEnumLabel = (options: Options, value: unknown): string | undefined =>
  (options.find(option => option.value === value) ?? findNode(options, option => option.value === value))
    ?.label;

/** The label of a value, or the labels of a list of values without unknown ones. */
export function getEnumLabel(options: Options | undefined, value: readonly unknown[]): string[];
export function getEnumLabel(options: Options | undefined, value: unknown): string;
export function getEnumLabel(options: Options = [], value: unknown) {
  if (!Array.isArray(value)) return findEnumLabel(options, value) ?? '';
  const labels = value.map(one => findEnumLabel(options, one)).filter(label => !!label);
  return [...new Set(labels)];
}

export type CodeNames = ReadonlyMap<Value, {readonly label: string; readonly parentCode?: Value}>;

/** The labels of the first two levels, by code. */
export const formatCodeNameMap = (options: Options): CodeNames =>
  new Map(
    options.flatMap(({value, label, children}) => [
      [value, {label}] as const,
      ...(children ?? []).map(child => [child.value, {label: child.label, parentCode: value}] as const),
    ]),
  );

/** The options from the top level down to a value. No page uses it so far. */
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
  filterKey: keyof NonNullable<EnumOption['extMap']>;
  /** A value that the option must admit; with several one is enough, without any all options pass. */
  filterValue?: unknown;
};

function passes({extMap}: EnumOption, {filterKey, filterValue}: ExtMapFilter): boolean {
  const admitted = extMap?.[filterKey];
  if (!Array.isArray(admitted)) return true;
  if (Array.isArray(filterValue))
    return filterValue.length === 0 || filterValue.some(one => admitted.includes(one));
  return !filterValue || admitted.includes(filterValue);
}

/** The options, at every level, that can be chosen and pass the filters. */
export const filterEnumByExtMap = (
  options: Options = [],
  filters: ExtMapFilter | readonly ExtMapFilter[],
): EnumOption[] =>
  options
    .filter(option => !option.disabled && [filters].flat().every(filter => passes(option, filter)))
    .map(option =>
      option.children ? {...option, children: filterEnumByExtMap(option.children, filters)} : option,
    );
