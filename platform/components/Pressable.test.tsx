import {fireEvent, render, screen} from '@testing-library/react';
import {Pressable} from 'react-native';
import {expect, it, vi} from 'vitest';

it('takes a press beside a small button', () => {
  const pressed = vi.fn();
  render(<Pressable testID="cross" hitSlop={{top: 10, left: 4}} onPress={pressed} />);
  const around = screen.getByTestId('cross').firstElementChild as HTMLElement;
  const {top, right, bottom, left} = around.style;
  expect([top, right, bottom, left]).toEqual(['-10px', '0px', '0px', '-4px']);
  fireEvent.click(around);
  expect(pressed).toHaveBeenCalledOnce();
});

it('is left out by the Tab key when it takes no focus, and pressed long by the menu key', () => {
  const pressed = vi.fn();
  render(<Pressable focusable={false} testID="comment" onLongPress={pressed} />);
  const comment = screen.getByTestId('comment');
  expect(comment.tabIndex).toBe(-1);
  const openMenu = (pointerType: string) =>
    fireEvent(comment, Object.assign(new MouseEvent('contextmenu', {bubbles: true}), {pointerType}));
  openMenu('mouse');
  expect(pressed).not.toHaveBeenCalled();
  openMenu('');
  expect(pressed).toHaveBeenCalledOnce();
});

it('tells a long press when the finger is lifted, before which the clipboard is closed', () => {
  vi.useFakeTimers();
  const pressed = vi.fn();
  render(<Pressable testID="number" onLongPress={pressed} />);
  const number = screen.getByTestId('number');
  const touches = [{identifier: 0, target: number, pageX: 9, pageY: 9}];
  const hold = () => {
    fireEvent.touchStart(number, {touches, changedTouches: touches});
    vi.advanceTimersByTime(1000);
    expect(pressed).not.toHaveBeenCalled();
  };
  hold();
  fireEvent.touchCancel(number, {changedTouches: touches});
  hold();
  fireEvent.touchEnd(number, {changedTouches: touches});
  expect(pressed).toHaveBeenCalledOnce();
});
