import {type AdCase, tagIdsOf} from '../model';

const newest = new WeakMap<AdCase, readonly number[]>();

/** What the user has made of a case's categories: until it is loaded anew, it tells of the former ones. */
export const keepTags = (one: AdCase, tags: readonly number[]) => void newest.set(one, tags);

export const tagsOf = (one: AdCase) => newest.get(one) ?? tagIdsOf(one);
