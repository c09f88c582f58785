import {DeviceUtils} from '@library/common/nativeServices';
import {act, renderHook} from '@testing-library/react';
import {Platform} from 'react-native';
import {expect, it, vi} from 'vitest';
import {useKeyboard} from './useKeyboard';

/** What is left of the page above a keyboard of that height. */
const view = Object.assign(new EventTarget(), {scale: 1, height: innerHeight});
const cover = (height: number) =>
  act(async () => {
    view.height = innerHeight - height;
    view.dispatchEvent(new Event('resize'));
  });

it.each([
  ['ios', 'iPhone 8', 300, 5],
  ['ios', 'iPhone 12', 265, 5],
  ['android', 'Mate 60', 340, 10],
])('leaves room for the keyboard of %s, %s', async (os, model, height, offset) => {
  vi.stubGlobal('visualViewport', view);
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue(os as 'ios');
  const device = vi.spyOn(DeviceUtils, 'getDeviceInfo').mockResolvedValue({device_type: model} as never);
  const shown = vi.fn();
  const {result} = renderHook(() => useKeyboard({offset: {IOS: 5, Android: 10}, onKeyboardDidShow: shown}));
  await cover(300);
  expect(shown).toHaveBeenCalledExactlyOnceWith(height);
  expect(result.current.keyboardHeight).toBe(height + offset);
  await cover(0);

  // Gone before the model was known.
  let answer: (info: never) => void = () => {};
  device.mockReturnValue(new Promise(resolve => (answer = resolve)));
  await cover(300);
  await cover(0);
  await act(async () => answer({device_type: model} as never));
  expect(result.current.keyboardHeight).toBe(offset);
});
