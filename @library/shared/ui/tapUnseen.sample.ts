import {act, fireEvent} from '@testing-library/react';

/** Taps what has come to the screen by a change, with a finger that was on its way before it. */
export async function tapUnseen(change: () => unknown, find: () => HTMLElement) {
  // By now, what was there before takes taps.
  await act(() => new Promise(resolve => setTimeout(resolve, 300)));
  const timeStamp = performance.now();
  await change();
  const click = new MouseEvent('click', {bubbles: true});
  Object.defineProperties(click, {pointerType: {value: 'touch'}, timeStamp: {value: timeStamp}});
  await act(async () => void fireEvent(find(), click));
}
