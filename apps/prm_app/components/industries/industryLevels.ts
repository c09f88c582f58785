import type {CallOptions} from '@library/shared/http';
import {channelMetricsApi, type SortedIndustryQuery} from '../../api';
import {entryOf, type IndustryOption, type IndustryPath, type IndustrySelection, pathOf} from './selection';

/** The industries below one, or those of the first level. */
export async function loadLevel(
  query: SortedIndustryQuery,
  parent?: IndustryOption,
  options?: CallOptions,
): Promise<readonly IndustryOption[]> {
  const fields = parent ? {...query, firstIndustryId: parent.value} : query;
  const answer = await channelMetricsApi.getSortedIndustry(fields, options);
  return (answer?.dataList ?? []).map(({industryId, industryName}) => ({
    value: industryId,
    label: industryName,
    level: parent ? 2 : 1,
    ...(parent && {parentValue: parent.value, parentLabel: parent.label, parentLevel: parent.level}),
    children: [],
  }));
}

export type IndustryLevels = {
  first: readonly IndustryOption[];
  /** As far as they are loaded, by the industry that they belong to. */
  below: ReadonlyMap<number, readonly IndustryOption[]>;
};

/** Loads the second level of all industries in whose second level something is chosen. Who fails is left out. */
export async function loadBelow(
  query: SortedIndustryQuery,
  first: IndustryLevels['first'],
  selection: IndustrySelection,
  options?: CallOptions,
): Promise<IndustryLevels['below']> {
  const parents = first.filter(({value}) => selection.some(([top, second]) => second && top.value === value));
  const levels = await Promise.all(
    parents.map(async parent => {
      const level = await loadLevel(query, parent, options).catch(() => undefined);
      return level ? [[parent.value, level] as const] : [];
    }),
  );
  return new Map(levels.flat());
}

/**
 * What there still is of a selection. Of a level that couldn't be loaded nobody knows what it has. An industry of the
 * first level stands once for all below it that are gone, and not beside those that are left.
 */
export function checkSelection(selection: IndustrySelection, {first, below}: IndustryLevels) {
  const checked = selection.flatMap((path): IndustryPath[] => {
    const [top, second] = path;
    const option = first.find(({value}) => value === top.value);
    if (!option) return [];
    if (!second) return [[entryOf(option)]];
    const level = below.get(top.value);
    if (!level) return [path];
    const found = level.find(({value}) => value === second.value);
    return [found ? pathOf(found) : [entryOf(option)]];
  });
  const ofSecond = checked.filter(([, second]) => second);
  if (ofSecond.length > 0) return ofSecond;
  return checked.filter(([top], at) => checked.findIndex(([other]) => other.value === top.value) === at);
}
