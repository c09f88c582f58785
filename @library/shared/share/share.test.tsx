import {Clipboard, FileHandler, Share, ViewShot} from '@library/common/nativeServices';
import {navActions} from '@library/core/navigation';
import {startHost} from '@library/core/navigation/host.sample';
import {BackendFailure} from '@library/shared/http';
import {
  ChannelSheet,
  PosterBar,
  PosterPreview,
  tokenOf,
  useCapture,
  useCaptureHold,
  useShareToken,
  useWaiting,
} from '@library/shared/share';
import {act, fireEvent, render, renderHook, screen, waitFor} from '@testing-library/react';
import {Text} from 'react-native';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';

it('shares what is made for each tap, and nothing where there is nothing', async () => {
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  const copied: string[] = [];
  vi.spyOn(Clipboard, 'setString').mockImplementation(async text => void copied.push(await text));
  const made: string[] = [];
  render(
    <Provider>
      <ChannelSheet
        visible
        onClose={() => {}}
        onClick={channel => made.push(channel)}
        shareTypeArr={['download', 'copyLink', 'system', 'weixin', 'gone' as 'weixin']}
        shareConfig={async channel =>
          channel === 'system' ? undefined : {title: '活动', url: `https://a.example/${made.length}`}
        }
      />
    </Provider>,
  );
  for (const label of ['保存图片', '系统分享', '微信好友', '复制链接'])
    await act(async () => fireEvent.click(screen.getByText(label)));

  await screen.findByText('复制链接成功~');
  expect(made).toEqual(['download', 'system', 'weixin', 'copyLink']);
  expect(copied).toEqual(['https://a.example/4']);
  expect(share.mock.calls).toMatchObject([
    [{mode: 'WebPage', type: 'weixin', title: '活动', url: 'https://a.example/3'}],
  ]);
});

it('sends a poster to the app whose name was pressed', () => {
  vi.useFakeTimers();
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  render(
    <Provider>
      <PosterPreview poster={{file: '/a.png'}} onClose={() => {}} />
    </Provider>,
  );
  screen.getByText('保存海报');
  for (const label of ['发微信', '发朋友圈', '系统分享']) fireEvent.click(screen.getByText(label));
  vi.advanceTimersByTime(400);
  expect(share.mock.calls.map(([{type}]) => type)).toEqual(['weixin', 'timeline', 'system']);
});

it('saves a poster once for a double tap, and shares it at once after that', () => {
  const save = vi.spyOn(FileHandler, 'saveLocalImage').mockReturnValue(new Promise(() => {}));
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  const onAction = vi.fn();
  render(
    <Provider>
      <PosterBar poster={{file: '/a.png'}} actions={{save: true, weixin: true}} onAction={onAction} />
    </Provider>,
  );
  for (const label of ['保存海报', '保存海报', '发微信']) fireEvent.click(screen.getByText(label));
  expect([save, share].map(({mock}) => mock.calls.length)).toEqual([1, 1]);
  expect(onAction.mock.calls).toEqual([['save'], ['weixin']]);
});

it('makes one share of several taps on a channel', async () => {
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  let end: (content: {title: string}) => void = () => {};
  const make = vi.fn(() => new Promise<{title: string}>(resolve => (end = resolve)));
  render(
    <Provider>
      <ChannelSheet visible onClose={() => {}} shareTypeArr={['weixin']} shareConfig={make} />
    </Provider>,
  );
  const tap = () => fireEvent.click(screen.getByText('微信好友'));
  tap();
  tap();
  await act(async () => end({title: '活动'}));
  expect([make.mock.calls.length, share.mock.calls.length]).toEqual([1, 1]);
  tap();
  expect(make).toHaveBeenCalledTimes(2);
});

it('ends with the sheet what is still being made, and begins anew at the next tap', async () => {
  const share = vi.spyOn(Share, 'share').mockReturnValue();
  const ends: ((content: {title: string}) => void)[] = [];
  const onShared = vi.fn();
  render(
    <Provider>
      <ChannelSheet
        visible
        onClose={() => {}}
        onShared={onShared}
        shareConfig={() => new Promise(resolve => ends.push(resolve))}
      />
    </Provider>,
  );
  for (const [label, notices] of [
    ['微信好友', 1],
    ['取消', 0],
    ['微信好友', 1],
  ] as const) {
    await act(async () => fireEvent.click(screen.getByText(label)));
    expect(screen.queryAllByText('分享链接生成中...')).toHaveLength(notices);
  }
  await act(async () => ends.forEach((end, at) => end({title: `活动${at}`})));
  expect(share.mock.calls).toMatchObject([[{title: '活动1'}]]);
  expect(onShared).toHaveBeenCalledOnce();
});

it('covers its page while a share is made, but not the sign-in page that has come meanwhile', async () => {
  function Page() {
    const {wait, sign} = useWaiting('加载中...');
    return (
      <>
        <Text onPress={() => void wait(new Promise(() => {}))}>生成海报</Text>
        {sign}
      </>
    );
  }
  const {host} = startHost({Page, LoginHome: () => null});
  fireEvent.click(screen.getByText('生成海报'));
  const signInPage = {appKey: 'ostrel_app', routeName: 'LoginHome', isReset: true, keepsPages: true};
  host.dispatch(navActions.appNavigate(signInPage));
  await act(() => new Promise(resolve => setTimeout(resolve, 200)));
  expect(screen.queryByText('加载中...')).toBeNull();
  act(() => void host.dispatch(navActions.resume()));
  await screen.findByText('加载中...');
});

it('captures a poster when all that it waits for is there, and fails with what fails', async () => {
  const captured = vi.spyOn(ViewShot, 'captureRef').mockResolvedValue('/a.png');
  const holds: ReturnType<typeof useCaptureHold>[] = [];
  function Waiting({name}: {name: string}) {
    holds.push(useCaptureHold());
    return <Text>{name}</Text>;
  }
  let take: ReturnType<typeof useCapture>['take'] | undefined;
  function Page() {
    const capture = useCapture();
    take = capture.take;
    return capture.stage;
  }
  const {unmount} = render(<Page />, {wrapper: Provider});
  const results: unknown[] = [];
  const start = (name: string) =>
    act(
      async () =>
        void take?.(<Waiting name={name} />).then(
          file => results.push(file),
          error => results.push(error),
        ),
    );

  await start('one');
  expect(captured).not.toHaveBeenCalled();
  await act(async () => holds.at(-1)?.done());
  await waitFor(() => expect(results).toEqual(['/a.png']));
  expect(screen.queryByText('one')).toBeNull();

  await start('two');
  const error = new Error('no picture');
  await act(async () => holds.at(-1)?.fail(error));
  await waitFor(() => expect(results).toEqual(['/a.png', error]));

  await start('three');
  unmount();
  await waitFor(() => expect(results).toEqual(['/a.png', error, undefined]));
});

it.each([
  ['https://a.example/?g=wf9c', 'wf9c'],
  ['https://a.example/?g=a&b=1?g=c', 'a&b=1'],
  ['https://a.example/', ''],
  [undefined, ''],
])('finds the token in %s', (link, token) => expect(tokenOf(link)).toBe(token));

it('asks for the token once, and again after a failure', async () => {
  const request = vi
    .fn<() => Promise<{shareUrl: string}>>()
    .mockRejectedValueOnce(new BackendFailure('refused', '权限校验失败'))
    .mockResolvedValue({shareUrl: 'https://a.example/?g=wf9c'});
  const {result} = renderHook(() => useShareToken(request));
  await expect(result.current()).rejects.toThrow('您没有工具包权限，请联系管理员。');
  expect(await Promise.all([result.current(), result.current()])).toEqual(['wf9c', 'wf9c']);
  expect(request).toHaveBeenCalledTimes(2);
});
