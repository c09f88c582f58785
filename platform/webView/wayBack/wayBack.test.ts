import {beforeEach, expect, it, vi} from 'vitest';
import {noteTouch} from '../../backKey';
import {createWayByAddresses} from './byAddresses';
import {createWayByEntries} from './byEntries';
import {createTouches} from './touches';

const frameWith = (more: {page?: string | undefined; isTrusted?: boolean; isTouched?: boolean}) => ({
  page: 'a',
  isTrusted: false,
  hasFocus: () => true,
  isInFront: () => true,
  order: vi.fn(),
  replace: vi.fn(),
  ...more,
  isTouched: () => !!more.isTouched,
});

/** The way back of a trusted frame in Safari, and a function that loads a page in it. */
function inSafari() {
  const frame = frameWith({isTrusted: true});
  const way = createWayByAddresses(frame);
  const start = (page: string, url: string) => {
    frame.page = page;
    way.start({name: `${page} 0`, url, page});
  };
  return {frame, way, start};
}

beforeEach(() => {
  vi.useFakeTimers();
  return () => vi.useRealTimers();
});

it.each([
  ["the maker's page adds", {isTrusted: true}, 0, 1],
  ['the user makes under his finger', {isTouched: true}, 1000, 1],
  ["a stranger's page adds at one touch", {isTouched: true}, 0, 3],
  ["a stranger's page adds by itself", {}, 1000, undefined],
])('knows how far Back leads after steps that %s', (_, more, pause, distance) => {
  const frame = frameWith(more);
  const way = createWayByEntries(frame);
  way.leave('/', false);
  way.start({name: 'start', url: '/', page: 'a'});
  for (const name of ['first', 'second', 'third']) {
    vi.advanceTimersByTime(pause);
    way.arrive({name, url: `/${name}`, page: 'a'});
  }
  expect(way.canGoBack()).toBe(!!distance);
  if (distance) way.goBack();
  expect(frame.order.mock.lastCall?.[1].distance).toBe(distance);
});

it("puts the app's entry ahead of a hidden page's steps, but not of its start, amid which another may make one", () => {
  noteTouch();
  const way = createWayByEntries({...frameWith({}), isInFront: () => false});
  const before = history.length;
  way.start({name: 'start', url: '/', page: 'a'});
  expect(history.length).toBe(before);
  way.arrive({name: 'step', url: '/step', page: 'a'});
  expect(history.length).toBe(before + 1);
});

it('leads back by an address to another page in Safari, at each press, and counts no reload', () => {
  const {frame, way, start} = inSafari();
  way.leave('/a', false);
  start('a', '/a');
  way.arrive({name: 'a 1', url: '/a?1', page: 'a'});
  way.leave('/b');
  start('b', '/b');
  start('b, loaded again', '/b');
  way.leave('/c');
  start('c', '/c');
  way.goBack();
  // The page that is being left still tells of itself, such as of a new title.
  way.arrive({name: 'c 0', url: '/c', page: 'c'});
  vi.advanceTimersByTime(2000);
  way.goBack();
  expect(frame.replace.mock.calls).toEqual([['/b'], ['/a?1']]);
  start('a, once more', '/a?1');
  way.goBack();
  expect(frame.replace).toHaveBeenLastCalledWith('/a');
  start('a, the last time', '/a');
  expect(way.canGoBack()).toBe(false);
});

it('leads back at once to the first of several steps at one address in Safari', () => {
  const frame = frameWith({isTrusted: true});
  const way = createWayByAddresses(frame);
  way.leave('/first', false);
  for (const name of ['a 0', 'a 1', 'a 2']) way.arrive({name, url: '/first', page: 'a'});
  way.leave('/next');
  way.start({name: 'b 0', url: '/next', page: (frame.page = 'b')});
  way.goBack();
  expect(frame.replace).toHaveBeenLastCalledWith('/first');
  expect(way.canGoBack()).toBe(false);
});

it('notices a step in Safari also where it takes the place of a page from which the button has gone back', async () => {
  const frame = frameWith({isTouched: true});
  const way = createWayByAddresses(frame);
  vi.stubGlobal('navigator', {userActivation: {isActive: true}});
  const start = (name: string) => way.start({name, url: `/${name}`, page: (frame.page = name)});
  history.pushState(null, '');
  history.back();
  await vi.advanceTimersByTimeAsync(100);
  start('first');
  history.pushState(null, '');
  vi.advanceTimersByTime(1000);
  start('second');
  vi.unstubAllGlobals();
  expect(way.canGoBack()).toBe(true);
});

it('knows in Safari a page again to which the button has gone back, and the step that takes the place of a left one', () => {
  const {frame, way, start} = inSafari();
  way.leave('/a', false);
  start('a', '/a');
  way.leave('/b');
  start('b', '/b');
  start('a, loaded by the button', '/a');
  expect(way.canGoBack()).toBe(false);

  const step = (place: number, url: string) =>
    way.arrive({name: `${frame.page} ${place}`, url, page: frame.page ?? ''});
  step(1, '/a?left');
  step(0, '/a');
  step(1, '/a?taken');
  way.leave('/c');
  start('c', '/c');
  way.goBack();
  expect(frame.replace).toHaveBeenLastCalledWith('/a?taken');
});

it("lets a stranger's page open one other at a touch, which waits for a touch of its own", () => {
  const [page, opened] = [
    createTouches(frameWith({isTouched: true})),
    createTouches(frameWith({isTouched: true})),
  ];
  expect([page.mayOpen(), page.mayOpen(), opened.mayOpen()]).toEqual([true, false, false]);
  vi.advanceTimersByTime(1000);
  expect([opened.mayOpen(), page.mayOpen()]).toEqual([false, true]);
  vi.advanceTimersByTime(5000);
  expect(opened.mayOpen()).toBe(true);
  expect(createTouches(frameWith({})).mayOpen()).toBe(false);
  expect(createTouches(frameWith({isTrusted: true})).mayOpen()).toBe(true);
});
