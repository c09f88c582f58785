import {expect, it, vi} from 'vitest';
import {ignoreMisledTaps} from './presses';

const tap = (element: Element, pointerType = 'touch') =>
  element.dispatchEvent(Object.assign(new MouseEvent('click', {bubbles: true}), {pointerType}));

it('keeps the second tap of a double tap from what the first one has uncovered', () => {
  let now = 0;
  vi.spyOn(Event.prototype, 'timeStamp', 'get').mockImplementation(() => now);
  ignoreMisledTaps();
  document.body.innerHTML = `<div><button>更多</button></div><div><button>删除</button></div>`;
  const [first, second] = document.querySelectorAll('button');
  if (!first || !second) throw new Error('There are two buttons');
  const pressed: string[] = [];
  document.body.addEventListener('click', ({target}) => pressed.push((target as Element).textContent));

  tap(first);
  now = 100;
  tap(second);
  tap(second, 'mouse');
  tap(first);
  expect(pressed).toEqual(['更多', '删除', '更多']);
  now = 500;
  tap(second);
  expect(pressed.at(-1)).toBe('删除');
});
