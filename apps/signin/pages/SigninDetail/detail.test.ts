import {expect, it} from 'vitest';
import {pictureIds} from './detail';

it.each([
  ['a,,b', ['a', 'b']],
  ['a', ['a']],
  [['', 'a'], ['a']],
  [7, []],
])('finds the pictures of %j', (value, ids) => expect(pictureIds(value)).toEqual(ids));
