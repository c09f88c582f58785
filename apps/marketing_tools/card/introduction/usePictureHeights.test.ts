import {act, renderHook} from '@testing-library/react';
import {Image} from 'react-native';
import {expect, it, vi} from 'vitest';
import {usePictureHeights} from './usePictureHeights';

it('gives each picture the height of its own size, in whatever order they come', () => {
  const arrivals: Record<string, (width: number, height: number) => void> = {};
  vi.spyOn(Image, 'getSize').mockImplementation(((uri: string, tell: (typeof arrivals)[string]) => {
    arrivals[uri] = tell;
  }) as never);
  const {result} = renderHook(() => usePictureHeights(['a', 'b', 'c'], 390));
  act(() => arrivals['c']?.(750, 900));
  act(() => arrivals['a']?.(0, 0));
  act(() => arrivals['b']?.(780, 300));
  expect(result.current).toEqual([undefined, 150, 468]);
});
