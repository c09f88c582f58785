import {userInstance} from '@library/common/session';
import {useRequest} from '@library/shared/data';
import {useState} from 'react';
import {type BusinessCard, cardApi} from '../api';
import {useCompanies} from './companies';

/** The signed-in employee's card; nothing until it has been loaded. A silent `reload` that fails leaves it as it was. */
export function useOwnCard() {
  const [employeeId] = useState(() => userInstance.getInfo().employeeId ?? '');
  useCompanies();
  const {data, loading, reload} = useRequest<BusinessCard | undefined>({
    request: signal => cardApi.getCardDetail({employeeId}, {signal}),
    defaultData: undefined,
    trigger: [employeeId],
    keepData: true,
  });
  return {employeeId, card: data, isLoading: loading, hasFailed: !loading && !data, reload};
}
