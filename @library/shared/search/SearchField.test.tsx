import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {SearchField} from './SearchField';

it('searches for a word once it is chosen, not for the letters that lead to it', () => {
  vi.useFakeTimers();
  const search = vi.fn();
  render(<SearchField placeholder="姓名" delay={300} onSearch={search} />);
  const field = screen.getByPlaceholderText('姓名');
  const compose = (value: string) => {
    fireEvent.input(field, {target: {value}, isComposing: true});
    vi.advanceTimersByTime(1000);
  };
  compose('h');
  compose('hai');
  fireEvent.input(field, {target: {value: '海'}, isComposing: true});
  fireEvent.compositionEnd(field);
  vi.advanceTimersByTime(300);
  expect(search.mock.calls).toEqual([['海']]);
  // Some keyboards compose words that nobody has to choose.
  compose('海 a');
  vi.advanceTimersByTime(500);
  expect(search.mock.lastCall).toEqual(['海 a']);
  vi.useRealTimers();
});
