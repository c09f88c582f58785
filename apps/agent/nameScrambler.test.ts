import {expect, it} from 'vitest';
import {decXor, encXor} from './nameScrambler';

it.each([
  ['陈合', '2000001'],
  ['Anna', '7'],
  ['', '2000001'],
  ['陈合', ''],
])('gives %j back for the key %j', (name, key) => {
  const scrambled = encXor(name, key);
  expect(scrambled).not.toBe(name);
  expect(decXor(scrambled, key)).toBe(name && key ? name : 'nil');
});
