/*
 * Checks the search history against stores in memory. The first test covers order, limit, changes
 * that wait for each other and unreadable text; the second covers two histories on one key, a
 * codec and a user reset.
 */
import {expect, it, vi} from 'vitest';
import appEventBus, {RESET_STORE_EVENT} from '@library/core/eventBus';
import {createHistory, memoryStore} from './history';

it('keeps the newest searches, each once, and survives what it can not read', async () => {
  const stored = new Map<string, string>([['words', 'broken']]);
  const store = {
    getItem: async (key: string) => stored.get(key) ?? null,
    setItem: async (key: string, value: string) => void stored.set(key, value),
    // Removal is slower than a write here. If `clear` and `add` below didn't run in turn, the late
    // delete would take 远山 away again.
    async removeItem(key: string) {
      await new Promise(done => setTimeout(done, 5));
      stored.delete(key);
    },
  };
  const history = createHistory<string>({key: 'words', limit: 2, store});
  for (const word of ['晨光', '远山', '晨光', '味来']) await history.add(word);
  expect(await history.read()).toEqual(['味来', '晨光']);
  await Promise.all([history.clear(), history.add('远山')]);
  expect(await history.read()).toEqual(['远山']);

  stored.set('words', 'broken');
  const tell = vi.fn();
  const told = createHistory<string>({key: 'words', store, onUnreadable: tell});
  expect([await told.read(), await told.read(), tell.mock.calls.length]).toEqual([[], [], 1]);
});

it('shows every page the same searches, in the writing that is asked for, and none of the former user', async () => {
  const store = memoryStore();
  const codec = {
    write: (words: readonly string[]) => words.join('&&&'),
    read: (text: string) => text.split('&&&'),
  };
  const [hub, list] = [1, 2].map(() => createHistory<string>({key: 'cases', store, codec}));
  const seen: (readonly string[])[] = [];
  hub?.subscribe(items => seen.push(items));
  await Promise.all([hub?.add('晨光'), list?.add('远山')]);
  expect(await store.getItem('cases')).toBe('远山&&&晨光');
  await list?.remove('晨光');
  // The add remembers its user when it is called, so after the reset it gives an empty list and
  // neither stores nor tells 味来. The last empty list in `seen` comes from the reset itself.
  const late = hub?.add('味来');
  appEventBus.emit(RESET_STORE_EVENT);
  expect(await late).toEqual([]);
  expect(seen).toEqual([['晨光'], ['远山', '晨光'], ['远山'], []]);
  expect(await hub?.read()).toEqual([]);
});
