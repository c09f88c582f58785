import {appStorage} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import type {ConsumeType} from './api';
import type {ConsumeColumn} from './columns';

/** The keys of columns, in their order: shown ones, and those that the user has hidden. */
export type ConsumeColumnConfig = {
  readonly showList: readonly string[];
  readonly hideList: readonly string[];
};

export type ColumnLists = {
  readonly showList: readonly ConsumeColumn[];
  readonly hideList: readonly ConsumeColumn[];
};

export const cacheKeyOf = (type: ConsumeType) => `consume-table__customize-column-${type}`;

const isKeys = (value: unknown): value is readonly string[] =>
  Array.isArray(value) && value.every(key => typeof key === 'string');

/** The stored configuration; `undefined` if it can't be read. */
export async function readConfig(cacheKey: string): Promise<ConsumeColumnConfig | undefined> {
  try {
    const stored: unknown = JSON.parse((await appStorage.getItem(cacheKey)) ?? 'null');
    if (!isRecord(stored)) return undefined;
    const {showList, hideList} = stored;
    return isKeys(showList) && isKeys(hideList) ? {showList, hideList} : undefined;
  } catch {
    return undefined;
  }
}

const keysOf = (columns: readonly ConsumeColumn[]) => columns.map(({key}) => key);

export const defaultConfig = (columns: readonly ConsumeColumn[]): ConsumeColumnConfig => ({
  showList: keysOf(columns.filter(({isExtra}) => !isExtra)),
  hideList: keysOf(columns.filter(({isExtra}) => isExtra)),
});

/** The columns as the user wants them; keys that no column has are skipped. */
export function getIndicatorKeyList(
  columns: readonly ConsumeColumn[],
  {showList, hideList}: ConsumeColumnConfig,
): ColumnLists {
  const pick = (keys: readonly string[]) => keys.flatMap(key => columns.find(one => one.key === key) ?? []);
  return {showList: pick(showList), hideList: pick(hideList)};
}

export const configOf = ({showList, hideList}: ColumnLists): ConsumeColumnConfig => ({
  showList: keysOf(showList),
  hideList: keysOf(hideList),
});
