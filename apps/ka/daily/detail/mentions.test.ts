import {expect, it} from 'vitest';
import {
  generateMentionText,
  insertMention,
  mentionKeyword,
  mentionPieces,
  removeDeletedMentionIds,
} from './mentions';

const chenChen = {employee_id: 1000012, employee_name: '陈晨'};
const liNa = {employee_id: 1000002, employee_name: '李娜(商务)'};

it.each([
  ['@', 1, ''],
  ['请@陈 看', 3, '陈'],
  ['@a @b', 2, 'a'],
  ['没有人', 3, undefined],
  ['@陈', 0, undefined],
])('searches in "%s" with the cursor at %i for %s', (text, cursor, keyword) =>
  expect(mentionKeyword(text, cursor)).toBe(keyword),
);

it('puts a person in the place of what was typed, and the cursor behind him', () => {
  expect(insertMention('请@陈看一下', 3, chenChen)).toEqual({
    text: '请 @陈晨(1000012) 看一下',
    cursor: '请 @陈晨(1000012) '.length,
  });
  expect(insertMention('请看一下', 2, chenChen)).toBeUndefined();
});

it('mentions only those who were picked and still stand in the text, whatever their names hold', () => {
  const text = `${generateMentionText(liNa)} @陈晨(1000012)@M(456)，${generateMentionText(liNa)} @x(0)`;
  expect(removeDeletedMentionIds(text, ['1000002', 1000012, 1000013, 0])).toEqual([
    1000002, 1000012, 1000002,
  ]);
  expect(
    mentionPieces(text)
      .filter(({isKeyword}) => isKeyword)
      .map(piece => piece.text),
  ).toEqual(['@李娜（商务）(1000002)', '@陈晨(1000012)', '@M(456)', '@李娜（商务）(1000002)', '@x(0)']);
  expect(
    mentionPieces(text)
      .map(piece => piece.text)
      .join(''),
  ).toBe(text);
});
