import {afterEach, beforeEach, expect, it, vi} from 'vitest';
import {QuellogModule} from '../phoneLog';
import {watchFingers} from './fingers';

let now = 0;
const pressed: {text: string; at: number}[] = [];
const place = document.createElement('div');
place.addEventListener('click', ({target}) => pressed.push({text: (target as Element).textContent, at: now}));

beforeEach(() => {
  vi.spyOn(Event.prototype, 'timeStamp', 'get').mockImplementation(() => now);
  place.innerHTML = '<div><button>更多</button></div><div><button>删除</button></div>';
  document.body.append(place);
  const listen = vi.spyOn(window, 'addEventListener');
  watchFingers();
  // The app never stops that. The taps of other tests would follow on these.
  return () => {
    for (const listener of listen.mock.calls) window.removeEventListener(...listener);
  };
});

afterEach(() => {
  now += 10_000;
  pressed.length = 0;
  place.remove();
});

const buttons = () => place.querySelectorAll('button') as ArrayLike<Element> as [Element, Element];
const send = (type: string, element: Element, pointerType?: string, detail = 1) =>
  element.dispatchEvent(
    Object.assign(new MouseEvent(type, {bubbles: true, detail}), pointerType && {pointerType}),
  );
function tap(element: Element, pointerType = 'touch') {
  send('pointerdown', element, pointerType);
  send('click', element, pointerType);
}

// Milliseconds, and what is under the finger then: `>` on the next page, `(…)` covered.
it.each([
  ['taps twice on what opens something', '0 更多, 100 删除', [0]],
  [
    'taps until something changes, and a moment longer',
    '0 编辑, 200 编辑, 400 删除, 700 删除, 1000 删除',
    [0, 200],
  ],
  ['still goes on, as he has seen it', '0 编辑, 200 删除, 500 删除, 800 删除, 1000 删除', [0, 1000]],
  ['pauses before he presses what has come', '0 编辑, 200 删除, 650 删除', [0, 650]],
  ['closes again what he has opened', '0 更多, 100 关闭, 350 更多', [0, 350]],
  ['taps while an answer is late', '0 保存, 200 保存中, 500 (保存中), 800 删除, 1100 删除, 1400 删除', [0]],
  ['goes back page by page', '0 返回, 330 >返回, 660 返回', [0, 330, 660]],
  ['goes back with a double tap', '0 返回, 150 >返回, 300 >返回, 500 >返回', [0, 500]],
])('takes of who %s the taps that are meant', (_who, taps, meant) => {
  const start = now;
  for (const [, after, isCovered, isNext, text = ''] of taps.matchAll(/(\d+) (\()?(>)?(\p{L}+)/gu)) {
    now = start + Number(after);
    const button = buttons()[isNext ? 1 : 0];
    button.textContent = text;
    if (isCovered) send('pointerdown', button, 'touch');
    else tap(button);
  }
  expect(pressed.map(({at}) => at - start)).toEqual(meant);
});

it('takes the quick taps that turn a wheel row by row', () => {
  place.innerHTML = '<ul role="listbox"><li tabindex="-1">01</li><li tabindex="-1">02</li></ul>';
  for (const row of place.querySelectorAll('li')) {
    tap(row);
    now += 200;
  }
  expect(pressed).toHaveLength(2);
});

it('takes two things that a mouse presses quickly, but not its double click', () => {
  const [first, second] = buttons();
  tap(first, 'mouse');
  send('click', second, 'mouse', 2);
  expect(QuellogModule.read().at(-1)?.message).toBe('left out: further tap');
  tap(second, 'mouse');
  expect(pressed.map(({text}) => text)).toEqual(['更多', '删除']);
});

it('takes no end of a long press that has brought something else under the finger', () => {
  const [first, second] = buttons();
  send('pointerdown', first, 'touch');
  now += 600;
  send('click', second, 'touch');
  expect(pressed).toEqual([]);
  send('click', first, 'touch');
  expect(pressed).toHaveLength(1);
});

it('knows the taps of an older Safari, and takes the click of a script, such as that which saves a file', () => {
  const [first, second] = buttons();
  tap(first);
  send('click', second);
  expect(pressed).toHaveLength(1);
  send('click', second, undefined, 0);
  expect(pressed).toHaveLength(2);
});
