import {userInstance} from '@library/common/session';
import {usePageInFront} from '@library/core/navigation';
import {changeCount, useRequest} from '@library/shared/data';
import {useState} from 'react';
import {type BusinessCard, cardApi} from '../api';
import {useCompanies} from './companies';

/** Whoever shows the card loads it anew when the user comes back to it, whichever way he went to change it. */
export const ownCard = changeCount();

/** The signed-in employee's card; nothing until it has been loaded. A silent `reload` that fails leaves it as it was. */
export function useOwnCard() {
  const [employeeId] = useState(() => userInstance.getInfo().employeeId ?? '');
  useCompanies();
  const {data, reload, state} = useRequest<BusinessCard | undefined>({
    request: signal => cardApi.getCardDetail({employeeId}, {signal}),
    defaultData: undefined,
    trigger: [employeeId],
    refresh: ownCard.useChanges(),
    keepData: true,
    // After a silent reload that has failed, the card may have been completed since.
    retryOn: usePageInFront().isInFront,
  });
  return {employeeId, card: data, state: {...state, hasFailed: !state.isLoading && !data}, reload};
}
