import type {Id} from '@library/core/id';
import {call, callForBody, surely} from '@library/shared/http';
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

/** After a lost answer the clue tells whether it was converted, unless it was the user's opportunity before. */
const convert = surely(
  (conversion: Conversion, _wasOwn: boolean): Promise<Converted> =>
    callForBody(API.coverClueToOpportunity, conversion),
  async ({clueId}, wasOwn) =>
    !wasOwn && (await call(API.getClueDetail, {clueId}))?.clueBelongingStatus === SELF_OWNED_OPPORTUNITY,
);

/** Makes a clue the user's opportunity. */
export const convertClue = async (conversion: Conversion, wasOwn = false) =>
  (await convert(conversion, wasOwn)) ?? {code: COVER_SUCCESS};
