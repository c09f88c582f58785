import {act, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {Pressable} from 'react-native';
import {pressBackKey} from '../platform/backKey';
import {expect, it, vi} from 'vitest';
import {Dialog, Drawer, Portal, Provider, Text, Toast, useTheme} from '.';

it('shows one toast at a time, each for its own time', async () => {
  vi.useFakeTimers();
  render(<Provider />);
  const closed = vi.fn();
  act(() => void Toast.info({content: '第一', afterClose: closed}));
  await act(() => vi.advanceTimersByTimeAsync(500));
  act(() => void Toast.success('第二'));
  expect(screen.queryByText('第一')).toBeNull();
  expect(closed).toHaveBeenCalledOnce();

  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.getByText('第二')).toBeDefined();
  await act(() => vi.advanceTimersByTimeAsync(500));
  expect(screen.queryByText('第二')).toBeNull();
});

it('tells of the end of a toast whose place another one takes at once', async () => {
  render(<Provider />);
  const closed = vi.fn();
  await act(async () => {
    Toast.success({content: '已删除', afterClose: closed});
    Toast.show('网络异常');
  });
  Toast.remove();
  expect(closed).toHaveBeenCalledOnce();
});

it('keeps a toast without an end until it is removed', async () => {
  vi.useFakeTimers();
  render(<Provider />);
  let other = 0;
  act(() => void (other = Toast.info('其他')));
  act(() => void Toast.loading({content: '加载中', duration: 0}));
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  act(() => Toast.remove(other));
  expect(screen.getByText('加载中')).toBeDefined();
  act(() => Toast.remove());
  expect(screen.queryByText('加载中')).toBeNull();
});

it("draws an overlay in the app's layer, with the theme of its owner and the state that it had", () => {
  const tapped = vi.fn();
  function Counter() {
    const [count, setCount] = useState(0);
    const color = useTheme(theme => theme.color_text_base);
    return <Text onPress={() => setCount(count + 1)}>{`${color} ${count}`}</Text>;
  }
  const app = (isHide: boolean) => (
    <Provider>
      <Provider theme={{color_text_base: '#123456'}}>
        <Pressable onPress={tapped}>
          <Portal isHide={isHide}>
            <Counter />
          </Portal>
        </Pressable>
      </Provider>
    </Provider>
  );
  const {rerender} = render(app(false));
  act(() => screen.getByText('#123456 0').click());
  rerender(app(true));
  rerender(app(false));
  expect(screen.getByText('#123456 1')).toBeDefined();
  expect(tapped).not.toHaveBeenCalled();
});

it('opens a drawer from within an overlay that was added by a call', () => {
  act(
    () =>
      void Portal.add(
        <Drawer fullScreen visible>
          <Text>inner</Text>
        </Drawer>,
      ),
  );
  render(<Provider />);
  expect(screen.getByText('inner')).toBeDefined();
});

it('takes a broken overlay away and leaves the app', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const failed = vi.fn((event: Event) => event.preventDefault());
  addEventListener('error', failed);
  render(<Provider>app</Provider>);
  const Broken = () => {
    throw new Error('broken');
  };
  act(() => void Portal.add(<Broken />));
  removeEventListener('error', failed);
  expect(failed).toHaveBeenCalledOnce();
  expect(screen.getByText('app')).toBeDefined();
});

it('closes the topmost overlay by the back key, which reaches the page only when none is open', async () => {
  vi.useFakeTimers();
  const confirmed = vi.fn();
  function Page() {
    const [isOpen, setOpen] = useState(true);
    return (
      <Drawer fullScreen visible={isOpen} onMaskPress={() => setOpen(false)}>
        <Text>表单</Text>
      </Drawer>
    );
  }
  render(
    <Provider>
      <Page />
    </Provider>,
  );
  act(() => void Dialog.confirm({content: '放弃填写？', onOk: confirmed}));
  const press = () => {
    let isTaken = false;
    act(() => void (isTaken = pressBackKey()));
    return isTaken;
  };
  // A question wants an answer: its mask doesn't close it either.
  expect(press()).toBe(true);
  expect(screen.getByText('放弃填写？')).toBeDefined();
  act(() => screen.getByText('确定').click());
  await act(() => vi.advanceTimersByTimeAsync(300));

  expect(press()).toBe(true);
  expect(press()).toBe(false);
  await act(() => vi.advanceTimersByTimeAsync(400));
  expect(screen.queryByText('表单')).toBeNull();
  expect(confirmed).toHaveBeenCalledOnce();
});

it('leaves presses to the page as soon as a drawer begins to close', () => {
  const drawer = (visible: boolean) => <Drawer fullScreen={false} visible={visible} />;
  const {rerender} = render(drawer(true));
  const mask = screen.getByTestId('DrawerMask');
  const takers = () =>
    [mask, mask.parentElement].map(one => one && getComputedStyle(one).pointerEvents !== 'none');
  expect(takers()).toEqual([true, false]);
  rerender(drawer(false));
  expect(takers()).toEqual([false, false]);
});
