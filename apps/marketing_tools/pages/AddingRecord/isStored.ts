import type {Id} from '@library/core/id';
import {toDate} from '@library/shared/dates';
import {call, listOf} from '@library/shared/http';
import {API} from '../../api';
import type {TrackingLog} from '../../customers/types';

export type SentRecord = {clueId: Id; content: string};

/** Whether a follow-up was stored although its answer was lost: sent again, it would be there twice. */
export async function isStored({clueId, content}: SentRecord, since: number): Promise<boolean> {
  const newest = listOf<TrackingLog>(await call(API.getClueTrackingLogList, {page: 1, limit: 15, clueId}));
  return newest.some(log => log.content === content && toDate(log.createTime ?? 0).getTime() >= since);
}
