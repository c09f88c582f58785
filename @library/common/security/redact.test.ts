import {expect, it} from 'vitest';
import {redact} from './redact';

const circle: Record<string, unknown> = {password: 'p'};
circle['self'] = circle;

it.each<[unknown, unknown]>([
  [
    {headers: {'app-portal-user-session': 't', Accept: 'x'}},
    {headers: {'app-portal-user-session': '…', Accept: 'x'}},
  ],
  ['{"username":"a","password":"p"}', '{"username":"a","password":"…"}'],
  ['{broken', '{broken'],
  [
    'https://a.example/?zorn_token=t&page=1#login_token=u',
    'https://a.example/?zorn_token=…&page=1#login_token=u',
  ],
  [[{config: {data: '{"password":"p"}'}}], [{config: {data: '{"password":"…"}'}}]],
  [circle, {password: '…', self: undefined}],
  [null, null],
])('%o', (value, clean) => {
  expect(redact(value)).toEqual(clean);
});
