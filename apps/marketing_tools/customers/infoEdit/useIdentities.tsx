import {useOneAtATime, useRequest} from '@library/shared/data';
import {call, listOf, tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {API} from '../../api';
import {ContactActionSheet} from '../contact/ContactActionSheet';
import type {CustomerIdentity} from '../types';

const none: readonly never[] = [];
const load = async () => listOf<CustomerIdentity>(await call(API.getCustomerIdentity));

/**
 * The identities that a customer can have in his company. Draw `identitySheet`, in which one is chosen, on the page.
 */
export function useIdentities(onChosen: (identity: CustomerIdentity) => void) {
  const {data} = useRequest<readonly CustomerIdentity[]>({request: load, defaultData: none, trigger: []});
  const [loadedLater, keep] = useState<readonly CustomerIdentity[]>();
  const identities = loadedLater ?? data;
  const [isChoosing, setChoosing] = useState(false);

  const [chooseCustomerIdentity] = useOneAtATime(async () => {
    try {
      // Loads the identities again if that failed when the page was opened.
      if (identities.length === 0) keep(await load());
      setChoosing(true);
    } catch (error) {
      tellFailure(error);
    }
  });

  const actions = isChoosing && {
    title: '',
    options: identities.map(({value}) => value),
    onPress(chosen: string) {
      const identity = identities.find(({value}) => value === chosen);
      if (identity) onChosen(identity);
    },
  };
  const identitySheet = (
    <ContactActionSheet actions={actions || undefined} onClose={() => setChoosing(false)} />
  );
  return {identities, chooseCustomerIdentity, identitySheet};
}
