import {fetchCaller} from '@library/common/http';
import {userInstance} from '@library/common/session';
import {connect, webView} from '@library/components/Webview/webView.sample';
import {InHost} from '@library/core/navigation/host.sample';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {AppState} from 'react-native';
import {expect, it, vi} from 'vitest';
import {ChannelDashBoardCard} from './ChannelDashBoardCard';

vi.mock('@library/components/Webview', async load => ({
  ...(await load<object>()),
  ...(await import('@library/components/Webview/webView.sample')),
}));

it('keeps the board while the VPN is away, unless it has failed for want of that or another day has begun', async () => {
  vi.useFakeTimers({now: new Date(2024, 4, 15, 18), toFake: ['Date']});
  const listeners: ((state: string) => void)[] = [];
  vi.spyOn(AppState, 'addEventListener').mockImplementation(((_: string, l: never) => {
    listeners.push(l);
    return {remove() {}};
  }) as never);
  await connect();
  render(<ChannelDashBoardCard url="https://board.example" />, {wrapper: InHost});
  await act(async () => {});
  const seen = [webView.loads];
  await connect({innerNet: false});
  await connect();
  seen.push(webView.loads);

  // The gateway's page for who isn't in the company's network.
  act(() => webView.props.onHttpError?.({nativeEvent: {statusCode: 403}} as never));
  // It may also be the service's own page for who has no right to the board, which tells him so.
  screen.getByText('网页');
  await connect({innerNet: false});
  await connect();
  seen.push(webView.loads);

  await connect({innerNet: false});
  vi.setSystemTime(new Date(2024, 4, 16, 9));
  act(() => listeners.forEach(tell => tell('active')));
  await connect();
  seen.push(webView.loads);
  expect(seen).toEqual([1, 1, 2, 3]);
});

it('leaves the reader where he is once he has gone back from a page of the board that was refused', async () => {
  await connect();
  render(<ChannelDashBoardCard url="https://board.example" />, {wrapper: InHost});
  await act(async () => {});
  const before = webView.loads;
  act(() => webView.props.onHttpError?.({nativeEvent: {statusCode: 403}} as never));
  act(() => webView.props.onLoadStart?.({nativeEvent: {}} as never));
  await connect({innerNet: false});
  await connect();
  expect(webView.loads).toBe(before);
});

it('loads a board again that has failed, and finds those of channel staff by their roles', async () => {
  await connect();
  const {rerender} = render(<ChannelDashBoardCard url="https://board.example" />, {wrapper: InHost});
  await act(async () => {});
  act(() => webView.props.onHttpError?.({nativeEvent: {statusCode: 502}} as never));
  fireEvent.click(screen.getByText('刷新'));
  screen.getByText('网页');

  const dataBoardMap = {channel_sale: 'https://sales.example', channel_leader: 'https://leaders.example'};
  vi.spyOn(fetchCaller, 'get').mockResolvedValue({dataBoardMap});
  const openAs = async (id: number, name: string) => {
    userInstance.setAllRoles([{id, name}]);
    rerender(<ChannelDashBoardCard key={id} />);
    await act(async () => {});
  };
  await openAs(13420, 'Zorn-渠道leader');
  expect(webView.props.source).toEqual({uri: expect.stringMatching(/^https:\/\/leaders\.example/)});
  await openAs(13409, 'Zorn-行业销售');
  expect(screen.queryByText('网页')).toBeNull();
});
