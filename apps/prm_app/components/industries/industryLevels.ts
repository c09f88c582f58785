import type {CallOptions} from '@library/shared/http';
import {channelMetricsApi, type SortedIndustryQuery} from '../../api';
import {entryOf, type IndustryOption, type IndustryPath, type IndustrySelection, pathOf} from './selection';

/** The industries below one of the first level, or those of the first level. */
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
  /** The loaded industries of the second level, by the one above them. */
  below: ReadonlyMap<number, readonly IndustryOption[]>;
};

/** Loads the second level of all industries below which something is chosen. One that fails is left out. */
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
 * The selection without industries that no longer exist. If a level couldn't be loaded, its industries stay. An
 * industry of the first level replaces all those below it that are gone, unless others below any are left.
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
