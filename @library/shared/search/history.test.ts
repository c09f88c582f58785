import {expect, it} from 'vitest';
import {createHistory} from './history';

it('keeps the newest searches, each once, and survives what it can not read', async () => {
  const stored = new Map<string, string>([['words', 'broken']]);
  const store = {
    getItem: async (key: string) => stored.get(key) ?? null,
    setItem: async (key: string, value: string) => void stored.set(key, value),
    removeItem: async (key: string) => void stored.delete(key),
  };
  const history = createHistory<string>({key: 'words', limit: 2, store});
  for (const word of ['晨光', '远山', '晨光', '味来']) await history.add(word);
  expect(await history.read()).toEqual(['味来', '晨光']);
  await history.clear();
  expect(await history.read()).toEqual([]);
});
