/*
 * Checks readHsb; hue 30 gives a green of 127.5, which is cut to 127.
 */
import {expect, it} from 'vitest';
import {readHsb} from './colour';

it.each([
  ['[210, 40, 100]', [153, 204, 255]],
  ['[30, 100, 100]', [255, 127, 0]],
  ['[0, 0, 100]', [255, 255, 255]],
  ['[1, 2]', undefined],
  ['broken', undefined],
])('reads the colour %s', (hsb, rgb) => {
  expect(readHsb(hsb)).toEqual(rgb);
});
