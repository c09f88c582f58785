import {userInstance} from '@library/common/session';
import {usePageInFront} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {useEffect, useEffectEvent, useState} from 'react';
import {type BusinessCard, cardApi} from '../api';
import {useCompanies} from './companies';

/** The signed-in employee's card; nothing until it has been loaded. A silent `reload` that fails leaves it as it was. */
export function useOwnCard() {
  const [employeeId] = useState(() => userInstance.getInfo().employeeId ?? '');
  useCompanies();
  const {data, error, reload, state} = useRequest<BusinessCard | undefined>({
    request: signal => cardApi.getCardDetail({employeeId}, {signal}),
    defaultData: undefined,
    trigger: [employeeId],
    keepData: true,
  });

  // After a silent reload that has failed, the card may have been completed since.
  const {isInFront} = usePageInFront();
  const makeSure = useEffectEvent(() => {
    if (data && error) void reload({isSilent: true});
  });
  useEffect(() => {
    if (isInFront) makeSure();
  }, [isInFront]);
  return {employeeId, card: data, state: {...state, hasFailed: !state.isLoading && !data}, reload};
}
