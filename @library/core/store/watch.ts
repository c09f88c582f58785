import type {Store} from 'redux';

/** Runs a job now, and whenever something of what it needs to know has changed. */
export function watch<State>(
  {getState, subscribe}: Pick<Store<State>, 'getState' | 'subscribe'>,
  needs: (state: State) => readonly unknown[],
  run: () => void,
) {
  let seen: readonly unknown[] | undefined;
  const look = () => {
    const now = needs(getState());
    if (seen && now.every((one, at) => one === seen?.[at])) return;
    seen = now;
    run();
  };
  look();
  return subscribe(look);
}
