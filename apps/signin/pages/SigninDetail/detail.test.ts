import {expect, it} from 'vitest';
import {flatRecord, pictureIds} from './detail';

it.each([
  ['a,,b', ['a', 'b']],
  ['a', ['a']],
  [['', 'a'], ['a']],
  [7, []],
])('finds the pictures of %j', (value, ids) => expect(pictureIds(value)).toEqual(ids));

it('finds among the extra fields what the record itself leaves empty', () =>
  expect(
    flatRecord({remark: '您好', brumeFileId: null, extraInfos: {remark: '', brumeFileId: 'a,b'}}),
  ).toEqual({
    remark: '您好',
    brumeFileId: 'a,b',
  }));
