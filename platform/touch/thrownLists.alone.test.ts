import {expect, it, vi} from 'vitest';
import {watchFingers} from './fingers';

vi.mock('../device/isSafari', () => ({isSafari: false}));

it("presses what a thrown list doesn't carry, and leaves a tap on its rows to the browser", () => {
  let now = 1000;
  vi.spyOn(Event.prototype, 'timeStamp', 'get').mockImplementation(() => now);
  watchFingers();
  const place = document.body.appendChild(document.createElement('div'));
  place.innerHTML = `<button tabindex="0">返回</button><div><button>晨光面馆</button>
    <p style="position: sticky; top: 0; bottom: auto"><button tabindex="0">筛选</button></p></div>`;
  const [beside, within, stuck] = place.querySelectorAll('button');
  const list = within?.parentElement;
  if (!beside || !list || !stuck) throw new Error('There are a button and a list');
  const pressed: string[] = [];
  place.addEventListener('click', ({target}) => pressed.push((target as Element).textContent));
  /** Gives whether the browser may make a press of it. */
  const touch = (element: Element, ...moves: string[]) => {
    now++;
    const events = ['pointerdown', ...moves, 'touchend'].map(
      type => new TouchEvent(type, {bubbles: true, cancelable: true, changedTouches: [{} as Touch]}),
    );
    return events.map(event => element.dispatchEvent(event)).at(-1);
  };

  list.dispatchEvent(new Event('scroll'));
  // A banner turns by itself.
  list.appendChild(document.createElement('div')).dispatchEvent(new Event('scroll'));
  now = 1016;
  expect([touch(within), touch(beside, 'touchmove'), pressed]).toEqual([true, true, []]);
  expect([touch(beside), touch(stuck), pressed]).toEqual([false, false, ['返回', '筛选']]);
  expect(document.activeElement).toBe(stuck);
  // A toolbar leaves the focus in its field.
  beside.addEventListener('mousedown', event => event.preventDefault(), {once: true});
  touch(beside);
  expect([document.activeElement, pressed.pop()]).toEqual([stuck, '返回']);
  // Sideways it goes along.
  list.scrollLeft = 50;
  expect([touch(stuck), pressed]).toEqual([true, ['返回', '筛选']]);
  list.scrollLeft = 0;
  // It hasn't come to the top yet, so the list carries it.
  vi.spyOn(stuck.parentElement as Element, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 99, 9, 9));
  expect([touch(stuck), pressed]).toEqual([true, ['返回', '筛选']]);
  now = 1500;
  expect([touch(beside), pressed]).toEqual([true, ['返回', '筛选']]);
});
