import {tryUntilThere} from '@library/core/tryUntilThere';
import {tellFailure} from '@library/shared/http';
import {type ReactNode, useEffect} from 'react';
import {loadUser} from './store/loadUser';

/** Finds out what the user may change. Nothing waits for it: the first failure is told, then it is asked for until it is there. */
export function UserInfoLoader({children}: {children: ReactNode}) {
  useEffect(() => {
    let hasTold = false;
    const load = async () => {
      try {
        await loadUser();
        return true;
      } catch (error) {
        if (!hasTold) tellFailure(error);
        hasTold = true;
        throw error;
      }
    };
    return tryUntilThere(load, {startsNow: true});
  }, []);
  return children;
}
