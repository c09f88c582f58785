import type {Id} from '@library/core/id';
import {call, callForBody, useSurely} from '@library/shared/http';
import {API} from '../../api';
import {COVER_SUCCESS, SELF_OWNED_OPPORTUNITY} from '../../tracks/vocabulary';

export type Conversion = {
  clueId: Id;
  /** Adds the clue to the user's own opportunity of that company. */
  merge: boolean;
  /** Claims an opportunity that belongs to no employee. */
  request: boolean;
};
export type Converted = {code?: unknown; data?: object | null; message?: string};

/**
 * Makes a clue the user's opportunity. After a lost answer the clue tells whether that was done, unless it was his
 * before: a second request would be refused.
 */
export function useConvertClue() {
  const convert = useSurely(
    (conversion: Conversion, _wasOwn: boolean): Promise<Converted> =>
      callForBody(API.coverClueToOpportunity, conversion),
    async ({clueId}, wasOwn) =>
      !wasOwn && (await call(API.getClueDetail, {clueId}))?.clueBelongingStatus === SELF_OWNED_OPPORTUNITY,
    {said: ({clueId}) => clueId, replaces: true},
  );
  return async (conversion: Conversion, wasOwn = false) =>
    (await convert(conversion, wasOwn)) ?? {code: COVER_SUCCESS};
}
