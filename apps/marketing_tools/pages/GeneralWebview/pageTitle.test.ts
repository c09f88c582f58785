import {expect, it} from 'vitest';
import {titleIn} from './pageTitle';

it.each([
  ['{"type":"setTitle","title":"限时优惠"}', '限时优惠'],
  ['{"type":"setHeight","title":"限时优惠"}', ''],
  ['{"type":"setTitle","title":{"a":1}}', ''],
  ['[]', ''],
  ['not JSON', ''],
])('reads the title in %s', (message, title) => expect(titleIn(message)).toBe(title));
