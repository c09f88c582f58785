import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {hasNoRights, tellFailure} from '@library/shared/http';
import {merchantChanged, useMerchantChanges} from '@library/shared/localLife';
import {merchantApi, type MerchantHeader} from '../../merchants/detail';
import {useSignActivity} from '../../merchants/useSignActivity';
import type {Side} from '../../merchants/views';
import type {Rights} from '../../salesperson';

/** A merchant, and what the user may do with him: it is asked for again whenever something has changed. */
export function useMerchant(id: Id, side: Side) {
  const {isInFront} = usePageInFront();
  // Merchants come and go at midnight.
  const query = {trigger: [id], refresh: [useMerchantChanges(), useToday()], retryOn: isInFront};
  const {data, error, state} = useRequest<MerchantHeader | undefined>({
    ...query,
    request: async () => {
      const found = await merchantApi.header(id, side);
      return found && Object.keys(found).length > 0 ? found : undefined;
    },
    defaultData: undefined,
  });
  // The page itself can be read without them.
  const rights = useRequest<Rights | undefined>({
    ...query,
    request: async () => (await merchantApi.rights(id, side)) ?? {},
    defaultData: undefined,
    onError: failure => tellFailure(failure, 'authcode功能权限读取失败'),
  });
  const visit = useSignActivity(id, {skip: side === 'OS'});
  const isOld = (data && error !== undefined) || (rights.data && rights.error !== undefined);
  return {
    header: data,
    rights: rights.data ?? {},
    /** What he may do isn't known yet, though it was asked for. */
    retryRights: rights.state.hasFailed && !hasNoRights(rights.error) ? rights.state.onRetry : undefined,
    visit,
    error,
    state: {...state, hasFailed: !data},
    /** What is there may be older than the user's own changes, that of the cards, too. */
    retryOld: isOld ? merchantChanged : undefined,
  };
}
