import {Cookies} from '@library/common/nativeServices';
import {act, renderHook, waitFor} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {localServicesPage, pageAddress} from './address';
import {isLane, laneHeaders} from './lane';
import {useSignedInPage} from './useSignedInPage';

it.each([
  [{a: 1, b: '', c: 'x y', d: null}, '/?a=1&c=x y'],
  [{}, '/'],
  [undefined, '/'],
  ['a=1', '/'],
])('writes %j into the address as it is', (data, end) => {
  expect(pageAddress('https://pages.example/list', data)).toBe(`https://pages.example/list${end}`);
});

it('knows two kinds of lanes', () => {
  expect(laneHeaders('ppe_one')).toEqual({'x-qz-env': 'ppe_one', 'x-use-ppe': '1'});
  expect(laneHeaders('quenby_one')).toEqual({'x-qz-env': 'quenby_one', 'x-use-quenby': '1'});
  expect(laneHeaders('')).toEqual({});
  expect(isLane('one')).toBe(false);
});

it('gives the session to pages of ours alone, and loads once after the last of several changes', async () => {
  const written: string[] = [];
  const set = vi.spyOn(Cookies, 'set').mockImplementation(async (_url, {name, value}) => {
    written.push(name === 'login_token' ? name : `${name}=${value}`);
  });
  const ours = renderHook(() => useSignedInPage(localServicesPage('/mobile/audit')));
  expect(ours.result.current.isReady).toBe(false);
  await waitFor(() => expect(ours.result.current.isReady).toBe(true));
  expect(written).toEqual(['login_token', 'zorn=1']);

  written.length = 0;
  act(() => ours.result.current.changeLane('ppe_one'));
  act(() => ours.result.current.changeLane('ppe_two'));
  expect(ours.result.current.isReady).toBe(false);
  await waitFor(() => expect(ours.result.current.isReady).toBe(true));
  expect(written.at(-1)).toBe('dev_env=ppe_two');

  written.length = 0;
  set.mockRejectedValueOnce(new Error('full'));
  const strange = renderHook(() => useSignedInPage('https://life.pellumo.example.evil.example/'));
  await waitFor(() => expect(strange.result.current.isReady).toBe(true));
  expect(written).not.toContain('login_token');
});
