import {type BizState, getState, store} from '.';

/** Runs a job now, and whenever something of what it needs to know has changed. */
export function watch(needs: (state: BizState) => readonly unknown[], run: () => void) {
  let seen: readonly unknown[] = [];
  const look = () => {
    const now = needs(getState());
    if (seen.length > 0 && now.every((one, at) => one === seen[at])) return;
    seen = now;
    run();
  };
  look();
  return store.subscribe(look);
}
