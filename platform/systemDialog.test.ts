import {expect, it, vi} from 'vitest';
import {Alert} from './alert';

it('presses nothing below by the second tap on its answer', () => {
  const below = document.body.appendChild(document.createElement('button'));
  const press = vi.fn();
  below.addEventListener('click', press);
  const tap = (on: Element, detail: number) =>
    on.dispatchEvent(new MouseEvent('click', {bubbles: true, detail}));

  Alert.alert('提示');
  tap(document.querySelector('dialog button')!, 1);
  tap(below, 2);
  expect(press).not.toHaveBeenCalled();
  tap(below, 1);
  expect(press).toHaveBeenCalledOnce();
});
