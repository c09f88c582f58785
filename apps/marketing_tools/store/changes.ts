import {changeCount} from '@library/shared/data';

const lists = {
  radar: changeCount(),
  clues: changeCount(),
  opportunities: changeCount(),
  proposals: changeCount(),
};
type List = keyof typeof lists;

/** Says that lists no longer show how things are: each loads anew as soon as it is seen. */
export function markStale(...names: readonly List[]) {
  for (const name of names) lists[name].changed();
}

/** For the page that shows such a list. */
export const useChangesOf = (name: List) => lists[name].useChanges();
