import {toDate} from '@library/shared/dates';
import type {SignApi} from '../../api';
import type {SaveParams} from './values';

export type SignKind = 'planned' | 'street' | 'out';

/**
 * Whether a visit was signed although the answer got lost. Sending it again would be refused, or make a second visit.
 */
export async function isRecorded(api: SignApi, kind: SignKind, sent: SaveParams, since: number) {
  const {activityId, entityId} = sent as {activityId?: string | number | null; entityId?: unknown};
  if (kind !== 'street' && activityId) {
    const status = (await api.detail(activityId))?.activityProgressStatus;
    return status === 'FINISHED' || (kind === 'planned' && status === 'WAIT_SIGN_OUT');
  }
  if (kind === 'out') return false;
  const begun = await api.list('WAIT_SIGN_OUT', 1, 30);
  return begun.some(
    ({entityIdStr, entityId: id, activityProgressTime = ''}) =>
      String(entityIdStr || id) === String(entityId) && toDate(activityProgressTime).getTime() >= since,
  );
}
