import {hosts, settings} from '@library/common/config';
import {fetchCaller} from '@library/common/http';
import {renderHook} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {useCardContent} from './cardSettings';

Object.assign(settings, {cookieDomain: 'company.org'});

it.each([
  ['get', '/figures', `${hosts.host}/figures`, true],
  ['post', '/figures', `${hosts.host}/figures`, true],
  ['get', 'https://sales.company.org/figures', 'https://sales.company.org/figures', true],
  ['get', 'https://stranger.org/figures', 'https://stranger.org/figures', false],
  ['get', 'https://mycompany.org/figures', 'https://mycompany.org/figures', false],
] as const)('asks by "%s" for %s, with the session only at home', async (method, url, address, isOwn) => {
  const ask = vi.spyOn(fetchCaller, method).mockResolvedValue([{id: 1}] as never);
  const dataConfig = {method, url, header: {'x-card': '7'}, body: {id: 7}};
  const {result} = renderHook(() => useCardContent({dataConfig, failedText: ''}));
  await vi.waitFor(() => expect(result.current.rows).toEqual([{id: 1}]));
  expect(ask).toHaveBeenCalledExactlyOnceWith(
    address,
    ...(method === 'post' ? [{id: 7}] : []),
    expect.objectContaining({headers: {'x-card': '7'}, autoInjectAuthTokenHeader: isOwn}),
  );
});
