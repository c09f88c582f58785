import {act, renderHook} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {useToggle} from './useToggle';

it('goes back to what was agreed last when it is tapped on and off again and both are refused', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const change = vi.fn().mockRejectedValue(new Error('offline'));
  const {result} = renderHook(() => useToggle(false, {change, position: 'test'}));
  const tap = (...wishes: boolean[]) =>
    act(async () => wishes.forEach(wish => result.current.onChange(wish)));
  await tap(true, false);
  expect(result.current.value).toBe(false);
  change.mockResolvedValueOnce(null);
  await tap(true, false);
  expect(result.current.value).toBe(true);
});
