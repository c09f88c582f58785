import {settings} from '@library/common/config';
import {userInstance} from '@library/common/session';
import {expect, it} from 'vitest';
import {caesarEnCode, pageUrl, scrambled} from '.';

it.each([
  ['{"a":"Zz-9"}', 3, '{"f":"Ij-9"}'],
  ['abc', -1, 'zzz'],
])('scrambles %s by %i', (text, shift, result) => {
  expect(caesarEnCode(text, shift)).toBe(result);
});

it("puts the session into the addresses of the maker's pages, and of nobody else's", () => {
  void userInstance.setToken('token 1');
  const [host = ''] = settings.makerWebHosts;
  const page = {
    path: '/apps/brand_h5/list',
    query: {zornToken: scrambled(), dept_id: 7, name: 'A&B', _id: ''},
  };
  const url = new URL(pageUrl({host, ...page}));
  const session = JSON.parse(
    caesarEnCode(url.searchParams.get('zornToken') ?? '', -settings.webSessionShift),
  );
  expect(url.search).toMatch(/&dept_id=7&name=A%26B$/);
  expect(session).toEqual({key: 'App-Portal-User-Session', value: 'token 1'});
  expect(pageUrl({host: 'https://evil.example', ...page})).toBe(
    'https://evil.example/apps/brand_h5/list?dept_id=7&name=A%26B',
  );
});
