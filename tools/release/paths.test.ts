import {expect, it} from 'vitest';
import {backends} from '../../sandbox/backends';
import {askedPaths, rowsOf, unknownRows} from './paths';

it('lists all that the app asks for, and finds rows that name nothing', async () => {
  const asked = await askedPaths();
  const listed = Object.values(asked).flat();
  const answered = backends.flatMap(({roots: [root = ''], needs, routes}) =>
    Object.entries(routes)
      // The others are for pages and for people who try the app.
      .filter(([, route]) => (typeof route === 'function' ? needs : route.needs) !== 'nothing')
      .map(([name]) => root + name.slice(name.indexOf(' ') + 1)),
  );
  // A gateway has several addresses.
  const missing = answered.filter(path => !listed.some(one => path.endsWith(one.replace(/^.*\?/, '?'))));
  // The company names these with the cards of the home page.
  expect(missing.map(path => path.replace(/^.*\/home\//, ''))).toEqual(['contents', 'topics', 'indicators']);

  const rows: Record<string, string> = JSON.parse(
    `{${rowsOf(asked).replaceAll(/^\w*$/gm, '').trimEnd().slice(0, -1)}}`,
  );
  expect(rows).toMatchObject({
    '/user/info': '/user/info',
    'materialHost/container/backend/app/material/v2/list': '/container/backend/app/material/v2/list',
  });
  expect(unknownRows([...Object.keys(rows), '/apps/planning/*', '/user/inf'], asked)).toEqual(['/user/inf']);
}, 120_000);
