/*
 * Runs the place picker inside a host page with a faked phone position, and checks three cases: a
 * search typed too early, a position refused for good, and a search that fails. Each test controls
 * when or how the position or the search answers, then reads the page as the user would see it.
 */
import {GeoManager, type LocationCallback, type LocationData} from '@library/common/location';
import {PERMISSIONS} from '@library/common/permissions';
import {InHost} from '@library/core/navigation/host.sample';
import * as phonePermissions from '@platform/permissions';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import type {ComponentProps} from 'react';
import {expect, it, vi} from 'vitest';
import {PlacePicker} from './PlacePicker';

const nothing = () => {};
/**
 * The given props come last, so a test can replace any of the defaults.
 */
const open = (props: Partial<ComponentProps<typeof PlacePicker>>) =>
  render(
    <InHost>
      <PlacePicker title="选择地点" radius={500} onChosen={nothing} leave={nothing} {...props} />
    </InHost>,
  );

it('searches for what was typed before the phone knew where it is', async () => {
  // The fake only keeps the callback; the test calls it later, which leaves the page waiting for a
  // position while the keyword is typed.
  let answer: LocationCallback = () => {};
  vi.spyOn(GeoManager, 'fetchLocation').mockImplementation(async callback => void (answer = callback));
  const prepareSearch = vi.fn(() => async () => ({data: [], total: 0, hasMore: false}));
  open({prepareSearch});
  const search = screen.getByPlaceholderText('请输入查询地标关键字');
  fireEvent.change(search, {target: {value: '海棠'}});
  fireEvent.keyDown(search, {key: 'Enter'});
  await act(async () => answer({data: {latitude: 39.9, longitude: 116.4} as LocationData}));
  await waitFor(() =>
    expect(prepareSearch).toHaveBeenLastCalledWith(expect.objectContaining({keyword: '海棠'})),
  );
});

it('leads to the settings who has refused his position for good, also when he tries again', async () => {
  const {coarseLocation, fineLocation} = PERMISSIONS;
  vi.spyOn(phonePermissions, 'checkMultiple').mockResolvedValue({
    [coarseLocation]: 'blocked',
    [fineLocation]: 'blocked',
  } as never);
  open({request: {requestByUser: true}});
  const told = /^Pellumo需要访问位置/;
  await screen.findByText(told);
  fireEvent.click(screen.getByText('关闭'));
  // The first notice must be gone before the retry, or the next lookup would find it again and
  // prove nothing.
  await waitFor(() => expect(screen.queryByText(told)).toBeNull());
  fireEvent.click(screen.getByText('重试'));
  await screen.findByText(told);
  expect(screen.getByText('去设置')).toBeTruthy();
});

it('shows no number of places above a search that has failed', async () => {
  vi.spyOn(GeoManager, 'fetchLocation').mockImplementation(async callback =>
    callback({data: {latitude: 39.9, longitude: 116.4} as LocationData}),
  );
  // The first search finds 12 places, and every later one is rejected.
  const find = vi.fn().mockResolvedValueOnce({data: [], total: 12, hasMore: false});
  find.mockRejectedValue(new Error('offline'));
  const prepareSearch = () => find;
  open({prepareSearch});
  await screen.findByText('全部（12）');
  const search = screen.getByPlaceholderText('请输入查询地标关键字');
  fireEvent.change(search, {target: {value: '海棠'}});
  fireEvent.keyDown(search, {key: 'Enter'});
  await screen.findByText('获取数据失败');
  // A plain string has to match the whole text, so this lookup throws if the heading still reads
  // "全部（12）".
  screen.getByText('全部');
});
