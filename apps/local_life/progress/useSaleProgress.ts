import type {Id} from '@library/core/id';
import {usePageNavigation} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {call, tellFailure} from '@library/shared/http';
import {salesGet, useMerchantChanges} from '@library/shared/localLife';
import {useRef} from 'react';
import {collect} from '../events';
import {salesperson} from '../salesperson';
import {abnormalReasons, getCurrentProgress, type SaleProgressDetail} from './progress';

const saleProgress = salesGet<{opportunity_id: Id}, SaleProgressDetail>('/opportunity/status/detail/');

const sequence = () => ({sales_sequence: salesperson.value.user?.employee_sequence ?? ''});

/** Loads a merchant's progress, and opens the conditions for its handover. */
export function useSaleProgress(id: Id) {
  const {navigateNext} = usePageNavigation<'local_life'>();
  // The merchant whose reasons were reported, so that later loads don't report them again.
  const toldOf = useRef<Id>(undefined);
  const {data, error, state} = useRequest({
    request: async () => {
      const detail = await call(saleProgress, {opportunity_id: id});
      if (!detail) return undefined;
      const reasons = toldOf.current === id ? [] : abnormalReasons(detail);
      toldOf.current = id;
      if (reasons.length > 0) {
        collect('abnormal_condition', {...sequence(), reject_message: reasons.join(',')});
      }
      return getCurrentProgress(detail);
    },
    trigger: [id],
    refresh: useMerchantChanges(),
    onError: failure => tellFailure(failure),
  });
  return {
    progress: data,
    error,
    state: {...state, hasFailed: !data},
    showConditions() {
      // The blank belongs to the event's name.
      collect('interface _condition', sequence());
      navigateNext({routeName: 'HandoverConditions', params: {overConditions: data?.overConditions}});
    },
  };
}
