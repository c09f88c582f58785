import {fireEvent, render, screen} from '@testing-library/react';
import {Pressable, TextInput} from 'react-native';
import {expect, it, vi} from 'vitest';

it('presses a button that was held, but none with a long press of its own, and no field', async () => {
  vi.doMock('./isSafari', () => ({isSafari: false}));
  const {pressHeldButtons} = await import('./heldButtons');
  pressHeldButtons();
  const told: string[] = [];
  const tell = (what: string) => () => void told.push(what);
  render(
    <Pressable onPress={tell('card')}>
      <Pressable testID="button" onPress={tell('button')} />
      <Pressable testID="number" onPress={tell('number')} onLongPress={tell('long')} />
      <TextInput testID="field" />
    </Pressable>,
  );
  const hold = (name: string, milliseconds: number) => {
    const target = screen.getByTestId(name);
    const touches = [{identifier: 0, target, pageX: 9, pageY: 9}];
    const send = (type: string, timeStamp: number, now: object[]) => {
      const event = new Event(type, {bubbles: true, cancelable: true});
      Object.defineProperty(event, 'timeStamp', {value: timeStamp});
      fireEvent(target, Object.assign(event, {touches: now, targetTouches: now, changedTouches: touches}));
    };
    vi.useFakeTimers();
    send('touchstart', 1000, touches);
    vi.advanceTimersByTime(milliseconds);
    send('touchend', 1000 + milliseconds, []);
    vi.useRealTimers();
  };
  // The browser presses it by itself.
  hold('button', 200);
  expect(told).toEqual([]);
  for (const name of ['button', 'number', 'field']) hold(name, 900);
  expect(told).toEqual(['button', 'long']);
});
