import {expect, it, vi} from 'vitest';
import {Frame} from './frame';

const origin = 'https://web.example';

/** A frame whose pages are played by the test. */
function playPages(show = () => {}) {
  const frame = new Frame({isTrusted: () => true}, show);
  const {id} = JSON.parse(frame.name);
  const page = {location: {href: '', replace: () => {}}, postMessage: () => {}};
  const element = Object.assign(document.createElement('div'), {contentWindow: page, src: `${origin}/a`});
  const detach = frame.attach(element as never);
  let documents = 0;
  const tell = (kind: string, url: string, name = frame.page) => {
    const data = {webView: id, kind, url: origin + url, page: name, entry: `${name} 0`};
    dispatchEvent(Object.assign(new Event('message'), {source: page, origin, data}));
  };
  const load = (url: string) => tell('start', url, `document ${(documents += 1)}`);
  return {frame, page, element, detach, tell, load};
}

it('goes forward again to the pages from which it has gone back', () => {
  const {frame, page, detach, tell, load} = playPages();
  for (const url of ['/a', '/b', '/c']) {
    tell('leave', url);
    load(url);
  }
  for (const url of ['/b', '/a']) {
    frame.goBack();
    load(url);
  }
  for (const url of ['/b', '/c']) {
    frame.goForward();
    expect(page.location.href).toBe(origin + url);
    load(url);
  }
  page.location.href = '';
  frame.goForward();
  expect(page.location.href).toBe('');
  detach();
});

/** What the phone brings at each message that the app sends itself, after what pages have sent before. */
const bring = (...messages: (() => void)[]) =>
  vi.stubGlobal('postMessage', (data: string) => {
    messages.shift()?.();
    dispatchEvent(new MessageEvent('message', {data}));
  });

it('hears a page whose messages a busy phone brings later than its own timers', async () => {
  const show = vi.fn();
  const {element, detach, tell, load} = playPages(show);
  bring(
    () => load('/a'),
    () => tell('load', '/a'),
  );
  element.dispatchEvent(new Event('load'));
  await vi.waitFor(() => expect(show).toHaveBeenCalled());
  expect(show.mock.calls).toEqual([[{name: 'idle'}]]);
  vi.unstubAllGlobals();
  detach();
});

it('ends the loading of a page that writes itself anew, which an iPhone reports no more', async () => {
  vi.useFakeTimers();
  const show = vi.fn();
  const {element, detach, tell, load} = playPages(show);
  load('/a');
  tell('load', '/a');
  element.dispatchEvent(new Event('load'));
  element.dispatchEvent(new Event('load'));
  bring(() => load('/a'));
  await vi.advanceTimersByTimeAsync(2200);
  expect(show).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(200);
  expect(show).toHaveBeenCalledTimes(2);
  vi.unstubAllGlobals();
  vi.useRealTimers();
  detach();
});

it('hears the page to which one without messages leads on', async () => {
  const show = vi.fn();
  const {frame, element, detach, tell, load} = playPages(show);
  const isLate = new Promise<void>(resolve => bring(() => load('/b'), resolve));
  element.dispatchEvent(new Event('load'));
  await isLate;
  await Promise.resolve();
  await Promise.resolve();
  expect(frame.page).toBe('document 1');
  tell('load', '/b');
  expect(show.mock.calls).toEqual([[{name: 'idle'}]]);
  vi.unstubAllGlobals();
  detach();
});
