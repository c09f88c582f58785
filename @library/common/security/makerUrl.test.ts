import {expect, it} from 'vitest';
import {isMakerUrl, withoutSession} from './makerUrl';

it.each([
  ['https://web.pellumo.example/a?b=1', true],
  // Pages of single apps, which aren't loaded yet.
  ['https://graph.pellumo.example/tree', true],
  ['https://local-sales-quenby.pellumo.example/', true],
  ['https://web.pellumo.example.evil.example/', false],
  ['https://web.pellumo.example@evil.example/', false],
  ['http://web.pellumo.example/', false],
  ['javascript://web.pellumo.example/%0aalert(1)', false],
  ['//web.pellumo.example/', false],
  [undefined, false],
])("tells the maker's page %s from others", (url, isMakers) => {
  expect(isMakerUrl(url)).toBe(isMakers);
});

it.each([
  ['https://a.example/x?zorn_token=1&b=%20', 'https://a.example/x?b=%20'],
  ['https://a.example/x?b=2&zornToken=1', 'https://a.example/x?b=2'],
  ['https://a.example/x?zorn_token=1#/y?c=3&login_token=4', 'https://a.example/x#/y?c=3'],
  ['https://a.example/x?zorn_token=1&zornToken={"a":"b"}&prmAppToken=2&c=3', 'https://a.example/x?c=3'],
  ['https://a.example/x?b=2&zornToken={%22a%22:%22b%22}&zorn_token=1', 'https://a.example/x?b=2'],
  [
    'https://a.example/?next=https%3A%2F%2Fb%3Fzorn_token%3D1%26zornToken%3D%257B2%26c%3D3&d=4',
    'https://a.example/?next=https%3A%2F%2Fb%3Fc%3D3&d=4',
  ],
  // A token may hold signs of its own, and another address may stand around.
  ['https://a.example/?next=b%3Fzorn_token%3D1%25262%26c%3D3', 'https://a.example/?next=b%3Fc%3D3'],
  [
    'https://a.example/?next=b%3Fto%3Dc%253Fzorn_token%253D1%26d%3D2',
    'https://a.example/?next=b%3Fto%3Dc%26d%3D2',
  ],
  ['看看 https://a.example/x?zorn_token=1 吧', '看看 https://a.example/x 吧'],
  ['not an address', 'not an address'],
])('takes the session out of %s', (url, clean) => {
  expect(withoutSession(url)).toBe(clean);
});
