/*
 * Checks when a search field searches during composed input, with a clock that the test moves by
 * hand. Letters on the way to a word start no search, however long the pause, while the chosen
 * word is searched for after the delay.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {SearchField} from './SearchField';

it('searches for a word once it is chosen, not for the letters that lead to it', () => {
  vi.useFakeTimers();
  const search = vi.fn();
  render(<SearchField placeholder="姓名" delay={300} onSearch={search} />);
  const field = screen.getByPlaceholderText('姓名');
  const compose = (data: string, value = data) =>
    fireEvent.input(field, {target: {value}, data, isComposing: true});
  for (const letters of ['h', 'hai']) {
    compose(letters);
    vi.advanceTimersByTime(1000);
  }
  compose('海');
  vi.advanceTimersByTime(300);
  expect(search.mock.calls).toEqual([['海']]);
  // Some keyboards compose words that nobody has to choose.
  compose('a', '海 a');
  vi.advanceTimersByTime(1500);
  expect(search.mock.lastCall).toEqual(['海 a']);
  vi.useRealTimers();
});
