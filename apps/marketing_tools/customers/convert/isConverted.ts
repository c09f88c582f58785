import type {Id} from '@library/core/id';
import {call, isUnanswered} from '@library/shared/http';
import {API} from '../../api';
import {SELF_OWNED_OPPORTUNITY} from '../../tracks/vocabulary';

/** Whether a clue has become the user's opportunity although the answer got lost: sent again, it would be refused. */
export async function isConverted(clueId: Id, failure: unknown): Promise<boolean> {
  if (!isUnanswered(failure)) return false;
  try {
    const clue = await call(API.getClueDetail, {clueId});
    return clue?.clueBelongingStatus === SELF_OWNED_OPPORTUNITY;
  } catch {
    return false;
  }
}
