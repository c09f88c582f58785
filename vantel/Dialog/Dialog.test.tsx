/*
 * Checks dialogs from the call that opens them to their removal, as drawn by a mounted `Provider`.
 * Most of the tests set the clock by hand, because the dialog fades for 200 ms and also ignores
 * taps that come too soon. Opening and removing run inside `act`, so that the drawn result is
 * ready for the next line.
 */
import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {Dialog, Provider} from 'vantel';
import {pressBackKey} from '../../platform/backKey';

/**
 * The asynchronous form also lets promises settle, which the dialog awaits between its fade and
 * its removal.
 */
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));
const labels = () => screen.getAllByRole('button').map(button => button.textContent);

it('runs the action of the first tap at once, and tells when the dialog has gone', async () => {
  vi.useFakeTimers();
  render(<Provider />);
  const happened: string[] = [];
  const note = (event: string) => () => void happened.push(event);
  act(
    () =>
      void Dialog.confirm({
        content: '删除？',
        onOk: note('ok'),
        onCancel: note('cancel'),
        onDisappear: note('gone'),
      }),
  );
  expect(labels()).toEqual(['取消', '确定']);
  expect(screen.getByText('温馨提示')).toBeDefined();
  await pass(300);

  fireEvent.click(screen.getByText('确定'));
  // The first press has already set the dialog leaving, so neither this one nor the one on the
  // other button counts.
  fireEvent.click(screen.getByText('确定'));
  fireEvent.click(screen.getByText('取消'));
  expect(happened).toEqual(['ok']);
  await pass(300);
  expect(happened).toEqual(['ok', 'gone']);
  expect(screen.queryByText('删除？')).toBeNull();
});

it('is not answered by the second tap on what opened it', async () => {
  vi.useFakeTimers();
  render(<Provider />);
  const onOk = vi.fn();
  act(() => void Dialog.confirm({content: '删除？', onOk}));
  // The event is marked as touch, because the dialog applies its waiting time only to taps. The
  // tap after 150 ms is dropped, the one after 350 ms counts.
  const tap = () =>
    fireEvent(
      screen.getByText('确定'),
      Object.assign(new MouseEvent('click', {bubbles: true}), {pointerType: 'touch'}),
    );
  await pass(150);
  tap();
  expect(onOk).not.toHaveBeenCalled();
  await pass(200);
  tap();
  expect(onOk).toHaveBeenCalledOnce();
});

it.each([
  ['closes a notice', {}, 1],
  ['waits for an answer that somebody hears', {onOk: () => {}}, 0],
])('%s by the back key', async (_, options, closed) => {
  vi.useFakeTimers();
  render(<Provider />);
  const onDisappear = vi.fn();
  // `onDisappear` belongs to the dialog and not to its button, so the first case is still a
  // notice. `onOk` gives the button an action, which keeps the back key from closing.
  act(() => void Dialog.alert({content: '数据说明', onDisappear, ...options}));
  act(() => void pressBackKey());
  await pass(300);
  expect(onDisappear).toHaveBeenCalledTimes(closed);
});

it('takes a dialog away by its key and leaves the others', () => {
  render(<Provider />);
  let first = 0;
  act(() => {
    first = Dialog.alert('one');
    Dialog.alert('two');
  });
  act(() => {
    Dialog.remove(first);
    // Removing the same key again must not take the other dialog.
    Dialog.remove(first);
  });
  expect(screen.queryByText('one')).toBeNull();
  expect(screen.getByText('two')).toBeDefined();
});

it.each([
  ['an empty label', {okText: ''}, ['确定']],
  ['a button without a label', {operationNodes: [{text: '保存'}, {} as {text: string}]}, ['确定']],
  ['buttons of its own', {operationNodes: [{text: '保存'}, {text: '放弃'}]}, ['保存', '放弃']],
])('takes %s', (_, options, expected) => {
  render(<Provider />);
  // The second case shows that one incomplete button discards the whole list, including the valid
  // one beside it.
  act(() => void Dialog.alert(options));
  expect(labels()).toEqual(expected);
});
