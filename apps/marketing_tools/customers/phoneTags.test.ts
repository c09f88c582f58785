import {expect, it} from 'vitest';
import {tagLooksOf} from './PhoneTags';

it.each([
  ['自建', '#757575'],
  ['自建线索', 'plain'],
  ['KQ微信授权留资', 'rgb(248, 132, 25)'],
  ['KQ留资', 'rgb(117, 89, 232)'],
  ['工具包微信授权', 'rgb(56, 115, 255)'],
])('colours the source "%s" as %s', (tag, color) => {
  const looks = tagLooksOf(tag);
  expect(looks.backgroundColor === 'transparent' ? 'plain' : looks.color).toBe(color);
});
