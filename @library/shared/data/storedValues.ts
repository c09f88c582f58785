import {isRecord} from '@library/core/isRecord';
import {appStorage} from '@library/common/session';
import {useCallback, useEffect, useState} from 'react';

type Values = Readonly<Record<string, unknown>>;

const kindOf = (value: unknown) =>
  value === null ? 'nothing' : Array.isArray(value) ? 'list' : typeof value;

/** Leaves out values that an older version has stored in another form. */
async function read(key: string, defaults: Values): Promise<Values> {
  try {
    const stored: unknown = JSON.parse((await appStorage.getItem(key)) ?? '{}');
    if (!isRecord(stored)) return {};
    const isUsable = ([name, value]: [string, unknown]) =>
      defaults[name] === undefined || defaults[name] === null || kindOf(value) === kindOf(defaults[name]);
    return Object.fromEntries(Object.entries(stored).filter(isUsable));
  } catch {
    return {};
  }
}

const writes = new Map<string, Promise<void>>();

/** Writes one after the other, each on the result of the one before, so that of two changes at once none is lost. */
function write(key: string, defaults: Values, changes: Values): Promise<void> {
  const change = async () => {
    await writes.get(key);
    const values = {...defaults, ...(await read(key, defaults)), ...changes};
    // If storing fails, the change still holds until the page closes.
    await appStorage.setItem(key, JSON.stringify(values)).catch(() => {});
  };
  const mine = change();
  writes.set(key, mine);
  return mine;
}

type State = {key: string; stored?: Values; changes: Values};

/**
 * Choices that outlast the run, such as a card's filters: a record under one key, emptied at sign-out. `values` is
 * missing until the first read has ended, so that nothing is loaded with the wrong filters.
 */
export function useStoredValues<Stored extends object>(key: string, defaults: Stored) {
  const [first] = useState({...defaults} as Values);
  const [state, setState] = useState<State>({key, changes: {}});
  const update = useCallback(
    (change: (old: State) => State) => setState(old => change(old.key === key ? old : {key, changes: {}})),
    [key],
  );

  useEffect(() => {
    void read(key, first).then(stored => update(old => ({...old, stored})));
  }, [key, first, update]);

  const change = useCallback(
    (changes: Partial<Stored>): Promise<void> => {
      update(old => ({...old, changes: {...old.changes, ...changes}}));
      return write(key, first, {...changes});
    },
    [key, first, update],
  );
  const stored = state.key === key ? state.stored : undefined;
  return {
    loading: !stored,
    values: stored && ({...first, ...stored, ...state.changes} as Stored),
    change,
  };
}
