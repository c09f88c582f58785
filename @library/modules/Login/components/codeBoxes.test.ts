import {expect, it} from 'vitest';
import {boxToFocus, typeInto} from './codeBoxes';

it.each([
  ['a digit', ['', '', '', ''], 0, '1', ['1', '', '', ''], 0],
  ['a whole code', ['', '', '', ''], 0, '1234', ['1', '2', '3', '4'], 3],
  ['a code into the third box', ['7', '8', '9', '9'], 2, '1234', ['7', '8', '1', '2'], 3],
  ['a digit beside another', ['1', '5', '', '9'], 1, '56', ['1', '5', '6', ''], 2],
])('takes %s', (_what, boxes, at, typed, next, reached) => {
  expect(typeInto(boxes, at, typed)).toEqual({boxes: next, reached});
});

it('goes on where a digit is missing', () => {
  expect(boxToFocus(['1', '', '3'])).toBe(1);
  expect(boxToFocus(['1', '2', '3'])).toBe(2);
});
