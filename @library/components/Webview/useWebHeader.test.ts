/*
 * Replays page loads against the header hook and checks the title left after the last one. A row
 * holds the opened link, the addresses loaded after it in order, and the expected title; the other
 * header fields aren't checked.
 */
import {settings} from '@library/common/config';
import {act, renderHook} from '@testing-library/react';
import {expect, it} from 'vitest';
import {useWebHeader} from './useWebHeader';

const [company = ''] = settings.makerWebHosts;
const evil = 'https://evil.example/';
/**
 * Loads with this value are sent with `isUrlSure` false, so the hook ignores their address and
 * decides from the opened link and the earlier pages.
 */
const UNKNOWN = '';

it.each([
  ["the company's page that loads itself again", {url: company, title: '看板'}, [UNKNOWN], '看板'],
  [
    'an outside page that the company sends',
    {url: 'https://news.example/', title: '早报'},
    [UNKNOWN],
    '早报',
  ],
  ["a stranger's page behind it", {url: company, title: '看板'}, [evil], 'evil.example'],
  ['what that may have led to', {url: company, title: '看板'}, [evil, UNKNOWN], '网页'],
  ['what may be that page again', {url: company, title: '看板'}, [evil, company, UNKNOWN], '网页'],
  ["the company's page behind it", {url: company, title: '看板'}, [evil, company], '看板'],
  ['what a page named by its host may have led to', {url: evil, title: 'evil.example'}, [UNKNOWN], '网页'],
  ['an address that is no text', {url: null as never, title: '看板'}, [], '看板'],
])('gives its title to %s', (_page, asked, later, title) => {
  const {result} = renderHook(() => useWebHeader(asked));
  for (const url of later)
    act(() => result.current[1]?.({nativeEvent: {url, isUrlSure: url !== UNKNOWN}} as never));
  expect(result.current[0].title).toBe(title);
});
