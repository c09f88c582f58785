import {expect, it} from 'vitest';
import {BackHandler, pressBackKey} from '.';

it('asks the newest back handler first, and no further than the one that takes the press', () => {
  const asked: string[] = [];
  const handlers = ['old', 'takes', 'new'].map(name =>
    BackHandler.addEventListener('hardwareBackPress', () => asked.push(name) > 0 && name === 'takes'),
  );
  expect(pressBackKey()).toBe(true);
  expect(asked).toEqual(['new', 'takes']);
  handlers.forEach(handler => handler.remove());
  pressBackKey();
  expect(asked).toHaveLength(2);
});
