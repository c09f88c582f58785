import {expect, it} from 'vitest';
import type {ActivityStatus} from '../../api';
import {isRecorded, type SignKind} from './recorded';

it.each<[SignKind, ActivityStatus, boolean]>([
  ['planned', 'WAIT_SIGN_IN', false],
  ['planned', 'WAIT_SIGN_OUT', true],
  ['out', 'WAIT_SIGN_OUT', false],
  ['out', 'FINISHED', true],
])('knows by its state whether a visit was signed (%s, %s)', async (kind, status, isSigned) => {
  // Another visit to the same customer is under way.
  const api = {
    detail: async (activityId: unknown) => ({
      activityId,
      activityProgressStatus: activityId === 9 ? status : undefined,
    }),
    list: async () => [{entityId: 701, activityProgressTime: '2024-05-15 15:35'}],
  };
  const sent = {activityId: 9, entityId: 701, extraInfos: {}};
  expect(await isRecorded(api as never, kind, sent, 0)).toBe(isSigned);
});
