import {act, fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {useOneAtATime} from '.';

it('saves once for two taps, and again after a failure', async () => {
  let fail: (reason: string) => void = () => {};
  const save = vi.fn(() => new Promise((_, reject) => (fail = reject)).catch(() => {}));
  function Form() {
    const [submit, isSubmitting] = useOneAtATime(save);
    return <button onClick={() => void submit()}>{isSubmitting ? '提交中' : '提交'}</button>;
  }
  render(<Form />);
  fireEvent.click(screen.getByText('提交'));
  fireEvent.click(screen.getByText('提交中'));
  expect(save).toHaveBeenCalledOnce();
  await act(async () => fail('offline'));
  fireEvent.click(screen.getByText('提交'));
  expect(save).toHaveBeenCalledTimes(2);
});
