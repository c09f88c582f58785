import {expect, it} from 'vitest';
import {toggleAll, togglePerson} from './choice';

const people = (from: number, to: number) =>
  Array.from({length: to - from + 1}, (_, at) => ({employee_id: from + at, employee_name: ''}));
const full = people(1, 2000);

it.each([
  ['a person more', togglePerson(people(1, 2), people(3, 3)[0]!), people(1, 3)],
  [
    'one less, known by a text',
    togglePerson(people(1, 3), {employee_id: '3', employee_name: ''}),
    people(1, 2),
  ],
  ['one too many', togglePerson(full, people(2001, 2001)[0]!), full, '选择人数已达2000上限'],
  ['one less of all that fit', togglePerson(full, full[1999]!), people(1, 1999)],
  ['all, each once', toggleAll(people(1, 3), people(2, 5)), people(1, 5)],
  ['none of the listed, and the others still', toggleAll(people(1, 5), people(4, 5)), people(1, 3)],
  [
    'more than fit',
    toggleAll(people(1, 1999), people(2000, 2004)),
    people(1, 1999),
    '选择人数超过2000人数限制',
  ],
])('chooses %s', (_name, choice, expected, refusal?: string) => {
  expect(choice).toEqual({people: expected, refusal});
});
