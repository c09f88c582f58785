import {fetchCaller} from '@library/common/http';
import {checkInnerNetState} from '@library/common/innerNet';
import {InHost} from '@library/core/navigation/host.sample';
import type {BridgeWebViewProps} from '@library/components/Webview';
import {act, render, screen} from '@testing-library/react';
import {useEffect} from 'react';
import {AppState} from 'react-native';
import {expect, it, vi} from 'vitest';
import {ChannelDashBoardCard} from './ChannelDashBoardCard';

let loads = 0;
let page: BridgeWebViewProps;
vi.mock('@library/components/Webview', async load => ({
  ...(await load<object>()),
  BridgeWebView: function BridgeWebView(props: BridgeWebViewProps) {
    page = props;
    useEffect(() => void (loads += 1), []);
    return <p>看板</p>;
  },
}));

let isInside = true;
const setVpn = (is: boolean) =>
  act(async () => {
    isInside = is;
    await checkInnerNetState(true);
  });

it('keeps the board while the VPN is away, unless it has failed for want of that or another day has begun', async () => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 18), toFake: ['Date']});
  const listeners: ((state: string) => void)[] = [];
  vi.spyOn(AppState, 'addEventListener').mockImplementation(((_: string, l: never) => {
    listeners.push(l);
    return {remove() {}};
  }) as never);
  vi.spyOn(fetchCaller, 'get').mockImplementation((async () => ({innerNet: isInside, node: 'cn'})) as never);
  render(<ChannelDashBoardCard url="https://board.example" />, {wrapper: InHost});
  await act(async () => {});
  const seen = [loads];
  await setVpn(false);
  await setVpn(true);
  seen.push(loads);

  // The gateway's page for who isn't in the company's network.
  act(() => page.onHttpError?.({nativeEvent: {statusCode: 403}} as never));
  // It may also be the service's own page for who has no right to the board, which tells him so.
  screen.getByText('看板');
  await setVpn(false);
  await setVpn(true);
  seen.push(loads);

  await setVpn(false);
  vi.setSystemTime(new Date(2024, 4, 16, 9));
  act(() => listeners.forEach(tell => tell('active')));
  await setVpn(true);
  seen.push(loads);
  expect(seen).toEqual([1, 1, 2, 3]);
});

it('leaves the reader where he is once he has gone back from a page of the board that was refused', async () => {
  vi.spyOn(fetchCaller, 'get').mockImplementation((async () => ({innerNet: isInside, node: 'cn'})) as never);
  await setVpn(true);
  render(<ChannelDashBoardCard url="https://board.example" />, {wrapper: InHost});
  await act(async () => {});
  const before = loads;
  act(() => page.onHttpError?.({nativeEvent: {statusCode: 403}} as never));
  act(() => page.onLoadStart?.({nativeEvent: {}} as never));
  await setVpn(false);
  await setVpn(true);
  expect(loads).toBe(before);
});
