import {isRecord} from '@library/core/isRecord';
import {oncePerUser} from '../data/once';
import type {SystemEnumItem} from './label';

/** By the names of the enumerations. One that the back end doesn't know is missing. */
export type EnumLists = Readonly<Record<string, readonly SystemEnumItem[]>>;

const listsOf = (answer: unknown): EnumLists =>
  Object.fromEntries(
    Object.entries(isRecord(answer) ? answer : {}).filter((entry): entry is [string, SystemEnumItem[]] =>
      Array.isArray(entry[1]),
    ),
  );

/**
 * Loads the enumerations of an app once for all callers, and again after a failure. `fetchLists` gives the back end's
 * map.
 */
export const enumSource = (fetchLists: () => Promise<unknown>) =>
  oncePerUser(async (): Promise<EnumLists> => listsOf(await fetchLists()));
