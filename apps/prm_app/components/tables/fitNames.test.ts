import {expect, it} from 'vitest';
import {fitNames} from './fitNames';

const columns = [143, 80, 80, 80, 80].map((width, at) => ({key: String(at), title: '', width}));
const namesIn = (room: number) => fitNames(columns, 1, room)[0]?.width;

it.each([
  ['before the room is known', 0, 143],
  ['where all columns fit', 463, 143],
  ['where they nearly do', 455, 135],
  ['where the edge would stand between a figure and its unit', 369, 169],
  ['where the edge goes through a digit already', 343, 143],
])('gives the names their room %s', (_case, room, width) => {
  expect(namesIn(room)).toBe(width);
});
