import {usePageInFront} from '@library/core/navigation';
import {useEmitterState} from '@library/core/store';
import {useState} from 'react';
import {merchantChanges} from './pool';

/** Another number when merchants were changed on other pages, as soon as this one is seen again. */
export function useMerchantChanges(): number {
  const {isInFront} = usePageInFront();
  const changes = useEmitterState(merchantChanges);
  const [seen, setSeen] = useState(changes);
  if (isInFront && seen !== changes) setSeen(changes);
  return seen;
}
