import {toDate} from '@library/shared/dates';
import type {SignApi} from '../../api';
import type {SaveParams} from './values';

export type SignKind = 'planned' | 'street' | 'out';

/** Times of visits may be whole minutes, and phones' clocks a little ahead. */
const LEEWAY = 2 * 60_000;

/**
 * Whether a visit was signed although the answer got lost: sent again, it would be refused, or be a second visit.
 * `since`: when it was first sent.
 */
export async function isRecorded(api: SignApi, kind: SignKind, sent: SaveParams, since: number) {
  const {activityId, entityId} = sent as {activityId?: string | number | null; entityId?: unknown};
  try {
    if (kind !== 'street' && activityId) {
      const status = (await api.detail(activityId))?.status;
      return status === 'FINISHED' || (kind === 'planned' && status === 'WAIT_SIGN_OUT');
    }
    if (kind === 'out') return false;
    const begun = await api.list('WAIT_SIGN_OUT', 1, 30);
    return begun.some(
      ({entityIdStr, entityId: id, activityProgressTime = ''}) =>
        String(entityIdStr || id) === String(entityId) &&
        toDate(activityProgressTime).getTime() >= since - LEEWAY,
    );
  } catch {
    return false;
  }
}
