import {changeCount} from '@library/shared/data';

const lists = {
  radar: changeCount(),
  clues: changeCount(),
  opportunities: changeCount(),
};
type List = keyof typeof lists;

/** Marks lists as outdated: each of them loads again as soon as it is seen. */
export function markStale(...names: readonly List[]) {
  for (const name of names) lists[name].changed();
}

/** For the page that shows this list. */
export const useChangesOf = (name: List) => lists[name].useChanges();
