import {useAppPages} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import type {ReactNode} from 'react';
import {store} from './store';
import {loadUser} from './store/loadUser';

/** Finds out what the user may change. Nothing waits for it; after a failure the next page asks again. */
export function UserInfoLoader({children}: {children: ReactNode}) {
  const page = useAppPages().at(-1)?.id;
  useRequest({
    request: async () => {
      if (!store.getState().user.priviledge) await loadUser();
    },
    defaultData: undefined,
    trigger: [page],
    onError: tellFailure,
  });
  return children;
}
