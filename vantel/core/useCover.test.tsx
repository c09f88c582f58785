import {act, fireEvent, render, screen} from '@testing-library/react';
import {useState} from 'react';
import {expect, it, vi} from 'vitest';
import {ActionSheet, Button, Dialog, Drawer, Provider} from 'vantel';

const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

function Page() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button title="新建" onPress={() => setOpen(true)} />
      <Drawer fullScreen visible={isOpen} aria-label="表单">
        <input autoFocus aria-label="名称" />
        <Button
          title="提交"
          onPress={() => Dialog.confirm({title: '确认提交', onOk: () => setOpen(false)})}
        />
      </Drawer>
    </>
  );
}

it('closes off what an overlay covers, and gives the focus back where it was, in whatever order overlays close', async () => {
  vi.useFakeTimers();
  render(<Page />, {wrapper: Provider});
  const buttonOf = (text: string) => screen.getByText(text).closest('button') as HTMLElement;
  const isReachable = (text: string) => {
    fireEvent.keyDown(document.body, {key: 'Tab'});
    return !buttonOf(text).closest('[inert]');
  };
  const press = async (text: string) => {
    const button = buttonOf(text);
    button.focus();
    fireEvent.click(button);
    await pass(100);
  };

  await press('新建');
  expect(document.activeElement).toBe(screen.getByLabelText('名称'));
  // An iPhone's keyboard leads to the next field without a key.
  expect(buttonOf('新建').closest('[inert]')).not.toBeNull();
  expect([isReachable('新建'), isReachable('提交')]).toEqual([false, true]);

  await press('提交');
  expect(document.activeElement).toBe(screen.getByLabelText('确认提交'));
  expect([isReachable('新建'), isReachable('提交'), isReachable('确定')]).toEqual([false, false, true]);
  await pass(500);

  // The drawer leaves before the dialog has faded out.
  await press('确定');
  await pass(500);
  expect(document.activeElement).toBe(buttonOf('新建'));
  expect(isReachable('新建')).toBe(true);
});

it('gives the focus back to the button whose sheet has led to a question', async () => {
  vi.useFakeTimers();
  const ask = () => Dialog.confirm({title: '确认删除'});
  const openSheet = () => ActionSheet.show({options: [{text: '删除'}], onChange: ask});
  render(<Button title="更多" onPress={openSheet} />, {wrapper: Provider});
  for (const text of ['更多', '删除', '取消']) {
    const button = screen.getAllByText(text).at(-1)?.closest<HTMLElement>('button, [role=menuitem]');
    button?.focus();
    expect(document.activeElement).toBe(button);
    fireEvent.click(button as HTMLElement);
    await pass(800);
  }
  expect(document.activeElement).toBe(screen.getByText('更多').closest('button'));
});
