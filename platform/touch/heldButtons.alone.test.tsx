import {fireEvent, render, screen} from '@testing-library/react';
import {Image, Pressable, TextInput} from 'react-native';
import {beforeAll, expect, it, vi} from 'vitest';
import {watchFingers} from './fingers';

vi.mock('../device/isSafari', () => ({isSafari: false}));

beforeAll(watchFingers);

it('presses a button that was held, but none with a long press of its own, and no field', () => {
  const told: string[] = [];
  const tell = (what: string) => () => void told.push(what);
  render(
    <Pressable onPress={tell('card')}>
      <Pressable testID="button" onPress={tell('button')} />
      <Pressable testID="number" onPress={tell('number')} onLongPress={tell('long')} />
      <TextInput testID="field" />
    </Pressable>,
  );
  const touch = (name: string, isHeld: boolean) => {
    const target = screen.getByTestId(name);
    const touches = [{identifier: 0, target, pageX: 9, pageY: 9}];
    const send = (type: string, now: object[]) => {
      const event = new Event(type, {bubbles: true, cancelable: true});
      fireEvent(target, Object.assign(event, {touches: now, targetTouches: now, changedTouches: touches}));
    };
    vi.useFakeTimers();
    send('touchstart', touches);
    vi.advanceTimersByTime(900);
    if (isHeld) fireEvent.contextMenu(target);
    send('touchend', []);
    vi.useRealTimers();
  };
  // The browser presses it by itself, or it has only stopped a list.
  touch('button', false);
  expect(told).toEqual([]);
  for (const name of ['button', 'number', 'field']) touch(name, true);
  expect(told).toEqual(['button', 'long']);
});

it('opens no menu for the picture of a button that is held, as it would end the touch, but for others', () => {
  const picture = <Image source={{uri: 'data:image/png,'}} />;
  const {container} = render([<Pressable key="button">{picture}</Pressable>, picture]);
  const opensMenu = [...container.querySelectorAll('img')].map(image => {
    fireEvent.pointerDown(image, {pointerType: 'touch'});
    return fireEvent.contextMenu(image);
  });
  expect(opensMenu).toEqual([false, true]);
});
