import {useAppPages} from '@library/core/navigation';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {once, useDeepEffect} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {type ReactNode, useRef, useState} from 'react';
import {loadUser} from './store/loadUser';

/**
 * Loads the user's rights until it succeeds, while the pages are there already. After a refusal, the next page tries
 * again. Only the first failure shows a toast.
 */
export function UserInfoLoader({children}: {children: ReactNode}) {
  const page = useAppPages().at(-1)?.id;
  const [loadOnce] = useState(() => once(loadUser));
  const hasTold = useRef(false);
  useDeepEffect(() => {
    const load = async () => {
      try {
        await loadOnce();
        return true;
      } catch (error) {
        if (!hasTold.current) tellFailure(error);
        hasTold.current = true;
        throw error;
      }
    };
    return tryUntilThere(load, {startsNow: true});
  }, [page]);
  return children;
}
