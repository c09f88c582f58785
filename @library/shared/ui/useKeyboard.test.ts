import {DeviceUtils} from '@library/common/nativeServices';
import {act, renderHook} from '@testing-library/react';
import {Platform} from 'react-native';
import {expect, it, vi} from 'vitest';
import {useKeyboard} from './useKeyboard';

let tell: (height: number) => void;
vi.mock('@platform/keyboard', () => ({
  watchKeyboard: (listener: typeof tell) => {
    tell = listener;
    return () => {};
  },
}));

it.each([
  ['ios', 'iPhone 8', 300, 5],
  ['ios', 'iPhone 12', 265, 5],
  ['android', 'Mate 60', 340, 10],
])('leaves room for the keyboard of %s, %s', async (os, model, height, offset) => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue(os as 'ios');
  const device = vi.spyOn(DeviceUtils, 'getDeviceInfo').mockResolvedValue({device_type: model} as never);
  const shown = vi.fn();
  const {result} = renderHook(() => useKeyboard({offset: {IOS: 5, Android: 10}, onKeyboardDidShow: shown}));
  await act(async () => void tell(300));
  expect(shown).toHaveBeenCalledExactlyOnceWith(height);
  expect(result.current.keyboardHeight).toBe(height + offset);
  await act(async () => void tell(0));

  // Gone before the model was known.
  let answer: (info: never) => void = () => {};
  device.mockReturnValue(new Promise(resolve => (answer = resolve)));
  await act(async () => void tell(300));
  await act(async () => void tell(0));
  await act(async () => answer({device_type: model} as never));
  expect(result.current.keyboardHeight).toBe(offset);
});
