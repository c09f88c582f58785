import {appStorage} from '@platform/storage';
import {expect, it, vi} from 'vitest';
import appEventBus from '../eventBus';
import {hostServices} from '../hostServices';
import {
  type Action,
  actionMirror,
  call,
  delay,
  keepLatest,
  put,
  reducerMirror,
  sagaMirror,
  storeFactory,
} from '.';

type Search = {readonly word: string; readonly rows: readonly string[]};

const {actions, actionTypes, reducer} = reducerMirror(
  ['load', 'loaded'],
  'SEARCH',
  types => ({
    [types.load]: (state, {payload}: Action<string>) => ({...state, word: payload}),
    [types.loaded]: (state, {payload}: Action<string[]>) => ({...state, rows: payload}),
  }),
  {word: '', rows: []} as Search,
);

const searchOf = (store: {getState(): object}) => (store.getState() as {search: Search}).search;

it('refuses a name that stands twice', () => {
  expect(() => actionMirror(['a', 'a'], 'X')).toThrow(new Error('You can not overwrite the key: a '));
});

it('stops the older load when a newer one starts, and goes on after one that fails', async () => {
  vi.useFakeTimers();
  const report = vi.spyOn(hostServices, 'reportError').mockImplementation(() => {});
  const fetchRows = async (word: string) => {
    if (word === 'bad') throw new Error('no answer');
    return [word];
  };
  const saga = sagaMirror({
    *[actionTypes.load]({payload}) {
      yield* delay(payload === 'slow' ? 500 : 100);
      yield* put(actions.loaded(yield* call(fetchRows, payload)));
    },
  });
  const store = storeFactory({search: reducer}, [saga]);

  store.dispatch(actions.load('slow'));
  store.dispatch(actions.load('quick'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(searchOf(store)).toEqual({word: 'quick', rows: ['quick']});

  store.dispatch(actions.load('bad'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(report).toHaveBeenCalledWith(new Error('no answer'), {position: 'load_SEARCH'});
  store.dispatch(actions.load('good'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(searchOf(store).rows).toEqual(['good']);

  store.dispatch(actions.load('his'));
  appEventBus.resetStore();
  await vi.advanceTimersByTimeAsync(1000);
  expect(searchOf(store).rows).toEqual([]);
});

it('empties every store at sign-out, also slices that came later', () => {
  const store = storeFactory({search: reducer});
  store.injectReducers({first: reducer});
  store.injectReducers({second: reducer});
  store.dispatch(actions.load('mine'));
  appEventBus.resetStore();
  expect(store.getState()).toEqual({search: {word: '', rows: []}, second: {word: '', rows: []}});
});

it('keeps chosen slices for the next start, until their version changes', async () => {
  const open = (version?: string) =>
    storeFactory({search: reducer, other: reducer}, [], [], {appKey: 'crm', whitelist: ['search'], version});
  const start = async (version?: string) => {
    const store = open(version);
    await vi.waitFor(async () =>
      expect(await appStorage.getItem('crm_REDUCER_PERSIST_VERSION')).toBe(version ?? '0.1'),
    );
    return store;
  };
  const isStored = (word: string) =>
    vi.waitFor(async () => expect(await appStorage.getItem('crm_REDUCER_PERSIST_search')).toContain(word));
  const first = await start();
  first.dispatch(actions.load('kept'));
  await isStored('kept');

  const second = await start();
  expect(searchOf(second).word).toBe('kept');
  expect((second.getState()['other'] as Search).word).toBe('');

  const third = open();
  third.dispatch(actions.load('newer than what is being read'));
  await isStored('newer');
  expect(searchOf(third).word).toBe('newer than what is being read');
  expect(searchOf(await start('2')).word).toBe('');
  expect(await appStorage.getItem('crm_REDUCER_PERSIST_search')).toBeNull();
});

it('keeps only the newest answer, and none of a user who has gone; each caller gets his own', async () => {
  const answers: ((rows: string) => void)[] = [];
  const kept: string[] = [];
  const load = keepLatest(
    (_word: string) => new Promise<string>(resolve => answers.push(resolve)),
    (rows, word) => kept.push(`${word}: ${rows}`),
  );
  const calls = [load('older'), load('newer')];
  answers[1]?.('second');
  answers[0]?.('first');
  expect(await Promise.all(calls)).toEqual(['first', 'second']);

  const late = load('former user');
  appEventBus.resetStore();
  answers[2]?.('third');
  expect(await late).toBe('third');
  expect(kept).toEqual(['newer: second']);
});
