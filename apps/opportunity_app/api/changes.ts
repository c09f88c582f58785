import {StoreEmitter, useEmitterState} from '@library/core/store';
import {usePageInFront} from '@library/core/navigation';
import {useState} from 'react';

/** How many times opportunities were created, changed or deleted, from whatever page. */
const changes = new StoreEmitter(0);

/** Tells the lists once a request that changes opportunities has succeeded. */
export const changing =
  <Args extends unknown[], Answer>(request: (...args: Args) => Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    const answer = await request(...args);
    changes.emit(changes.value + 1);
    return answer;
  };

/** Another number whenever the rows of a list may be old: as soon as the user is back at its page. */
export function useOpportunityChanges(): number {
  const now = useEmitterState(changes);
  const {isInFront} = usePageInFront();
  const [seen, setSeen] = useState(now);
  if (isInFront && seen !== now) setSeen(now);
  return seen;
}
