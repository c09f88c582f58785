import {expect, it} from 'vitest';
import {extractCaseText, formatPhone, secondToISOString} from './texts';

it.each([
  ['收藏[案例]成功', ['收藏', '案例', '成功']],
  ['[案例]', ['', '案例', '']],
  ['收藏[我的[案例]]', ['收藏', '我的案例', '']],
  ['收藏[]成功', ['收藏[]成功']],
  ['收藏', ['收藏']],
])('cuts %s at its brackets', (text, parts) => expect(extractCaseText(text)).toEqual(parts));

it('writes seconds as a time of day', () => {
  expect([65.9, 3661, 86_400].map(secondToISOString)).toEqual([
    ['00', '01', '05'],
    ['01', '01', '01'],
    ['00', '00', '00'],
  ]);
});

it('groups a phone number, also one that came as a number', () => {
  expect(['13800138000', 13_800_138_000, 10_010, '', undefined].map(phone => formatPhone(phone))).toEqual([
    '138 0013 8000',
    '138 0013 8000',
    '10010',
    '暂未填写手机号',
    '暂未填写手机号',
  ]);
});
