import {tryUntilThere} from '@library/core/tryUntilThere';
import {tellFailure} from '@library/shared/http';
import {type ReactNode, useEffect} from 'react';
import {loadUser} from './store/loadUser';

/**
 * Loads the user's rights until it succeeds, while the pages are there already. Only the first failure shows a toast.
 */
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
