import {type AdCase, tagIdsOf} from '../model';

const newest = new WeakMap<AdCase, readonly number[]>();

/** Remembers the categories chosen for a case, whose record has the former ones until it is loaded again. */
export const keepTags = (one: AdCase, tags: readonly number[]) => void newest.set(one, tags);

export const tagsOf = (one: AdCase) => newest.get(one) ?? tagIdsOf(one);
