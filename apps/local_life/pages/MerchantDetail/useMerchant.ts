import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useMerchantChanges} from '@library/shared/localLife';
import {merchantApi, type MerchantHeader} from '../../merchants/detail';
import {useSignActivity} from '../../merchants/useSignActivity';
import type {Side} from '../../merchants/views';
import type {Rights} from '../../salesperson';

/** A merchant, and what the user may do with him: it is asked for again whenever something has changed. */
export function useMerchant(id: Id, side: Side) {
  const query = {trigger: [id], refresh: useMerchantChanges(), keepData: true};
  const {data, loading, error, reload} = useRequest<MerchantHeader | undefined>({
    ...query,
    request: () => merchantApi.header(id, side),
    defaultData: undefined,
  });
  // Without rights there are no buttons: the page itself can still be read.
  const {data: rights, reload: reloadRights} = useRequest<Rights>({
    ...query,
    request: () => merchantApi.rights(id, side),
    defaultData: {},
    onError: failure => tellFailure(failure, 'authcode功能权限读取失败'),
  });
  const visit = useSignActivity(id, {skip: side === 'OS'});
  return {
    header: data,
    rights,
    visit,
    error,
    state: {
      isLoading: !data && loading,
      hasFailed: !data,
      onRetry() {
        void reload();
        void reloadRights();
      },
    },
  };
}
