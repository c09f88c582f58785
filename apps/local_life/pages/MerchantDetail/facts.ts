import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {useToday} from '@library/core/today';
import {useRequest} from '@library/shared/data';
import {useMerchantChanges} from '@library/shared/localLife';
import type {MerchantHeader} from '../../merchants/detail';
import type {Side} from '../../merchants/views';

export type TabProps = {id: Id; side: Side; header: MerchantHeader};

/** Loads a card's data. They are emptied when the merchant changes. */
export function useFacts<Data>(
  id: Id,
  defaultData: Data,
  load: () => Promise<Data | undefined>,
  onError?: (error: unknown) => void,
) {
  const {isInFront} = usePageInFront();
  // At midnight he may be lost.
  const refresh = [useMerchantChanges(), useToday()];
  return useRequest<Data>({request: load, defaultData, trigger: [id], refresh, retryOn: isInFront, onError});
}
