import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'vantel';
import {expect, it, vi} from 'vitest';
import {Prompt} from './Prompt';

const pass = () => act(() => vi.advanceTimersByTimeAsync(300));

it('goes away by a press beside it and answers nothing, unless it needs an answer', async () => {
  vi.useFakeTimers();
  render(<Provider />);
  const answers: string[] = [];
  const note = (answer: string) => () => void answers.push(answer);
  act(() => void Prompt.confirm({content: '删除？', onOK: note('ok'), onCancel: note('cancel')}));
  await pass();
  expect(screen.getAllByRole('button').map(button => button.textContent)).toEqual(['取消', '确定']);
  fireEvent.click(screen.getByTestId('dialog-mask'));
  await pass();
  expect(screen.queryByText('删除？')).toBeNull();

  // What an answer opens stays there.
  const next = () => Prompt.alert({content: '已删除', withPressHide: false});
  act(() => void Prompt.confirm({content: '删除？', onOK: next, onCancel: note('cancel')}));
  await pass();
  fireEvent.click(screen.getByText('确定'));
  await pass();
  expect(screen.getByText('已删除')).toBeDefined();
  expect(screen.queryByTestId('dialog-mask')).toBeNull();
  expect(answers).toEqual([]);
});
