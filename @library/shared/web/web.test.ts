import {settings} from '@library/common/config';
import {userInstance} from '@library/common/session';
import {CookieManager} from '@platform/storage/cookies';
import {expect, it, vi} from 'vitest';
import {caesarEnCode, pageUrl, scrambled, sessionScript, sessionSource, writeSessionCookies} from '.';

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

it('signs in the pages of the maker that a web view shows, and no stranger behind a link', () => {
  void userInstance.setToken('a"b');
  const [host = ''] = settings.makerWebHosts;
  const shown = (origin: string) => {
    const page = {location: {origin}};
    // What the web view does with it.
    new Function('window', sessionScript())(page);
    return page;
  };
  expect(shown(new URL(host).origin)).toMatchObject({
    __sessionKey: 'App-Portal-User-Session',
    __sessionValue: 'a"b',
  });
  expect(Object.keys(shown('https://evil.example'))).toEqual(['location']);
  expect(sessionSource(`${host}/a`).headers).toEqual({'App-Portal-User-Session': 'a"b'});
  expect(sessionSource('https://evil.example/a')).toEqual({uri: 'https://evil.example/a'});
});

it("writes the session's cookies for the maker's page alone", async () => {
  void userInstance.setToken('T');
  const write = vi.spyOn(CookieManager, 'set').mockResolvedValue();
  const [host = ''] = settings.makerWebHosts;
  await writeSessionCookies('https://evil.example');
  await writeSessionCookies(host, {secure: true});
  expect(write.mock.calls).toEqual(
    ['login_token', 'App-Portal-User-Session'].map(name => [
      host,
      {name, value: 'T', path: '/', secure: true},
    ]),
  );
});
