import {fetchCaller, listOf} from '@library/common/http';
import {usePageInFront} from '@library/core/navigation';
import {useDeepCompareMemo, useRequest} from '@library/shared/data';
import {DATA_GET_FOCUS_ID_LIST} from '../api/paths';

const none: readonly string[] = [];

async function fetchIds(): Promise<readonly string[]> {
  const followed = listOf<{customId: number | string}>(await fetchCaller.get(DATA_GET_FOCUS_ID_LIST));
  return followed.map(({customId}) => String(customId));
}

/** The customers whom the user follows. He may have followed others on a page from which he comes back. */
export function useFollowedIds(): readonly string[] {
  const {isInFront} = usePageInFront();
  const {data} = useRequest({
    request: fetchIds,
    defaultData: none,
    trigger: [],
    skip: !isInFront,
    keepData: true,
  });
  return useDeepCompareMemo(data);
}
