import {userInstance} from '@library/common/session';
import {usePageInFront} from '@library/core/navigation';
import {useRequest} from '@library/shared/data';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {type BusinessCard, cardApi} from '../api';
import {useCompanies} from './companies';

let version = 0;
/** Whoever shows the card loads it anew when the user comes back to it, whichever way he went to change it. */
export const ownCard = {
  changed: () => void (version += 1),
  getVersion: () => version,
};

/** The signed-in employee's card; nothing until it has been loaded. A silent `reload` that fails leaves it as it was. */
export function useOwnCard() {
  const [employeeId] = useState(() => userInstance.getInfo().employeeId ?? '');
  useCompanies();
  const loaded = useRef(version);
  const {data, error, reload, state} = useRequest<BusinessCard | undefined>({
    request: signal => {
      loaded.current = version;
      return cardApi.getCardDetail({employeeId}, {signal});
    },
    defaultData: undefined,
    trigger: [employeeId],
    keepData: true,
  });

  // After a silent reload that has failed, the card may have been completed since.
  const {isInFront} = usePageInFront();
  const makeSure = useEffectEvent(() => {
    if (data && (error || loaded.current !== version)) void reload({isSilent: true});
  });
  useEffect(() => {
    if (isInFront) makeSure();
  }, [isInFront]);
  return {employeeId, card: data, state: {...state, hasFailed: !state.isLoading && !data}, reload};
}
