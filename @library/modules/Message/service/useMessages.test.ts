import {expect, it} from 'vitest';
import {withoutSeen} from './useMessages';

const messages = ['m9', 'm8', 'm7', 'm6', 'm5'].map(serverId => ({serverId}));

it.each([
  [['m5', 'm6'], ['m7'], undefined, ['m5', 'm6']],
  [['m5', 'm6'], ['m5'], undefined, []],
  // m9 came while the user was reading further down.
  [['m5', 'm8', 'm9'], ['m7', 'm6'], 'm8', ['m5', 'm9']],
  [['m5', 'm9'], ['m9', 'm8'], 'm8', ['m5']],
])('leaves of the unread %j, when %j are in view, those not yet passed', (unseen, visible, start, left) => {
  expect(withoutSeen(unseen, messages, visible, start)).toEqual(left);
});
