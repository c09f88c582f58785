import {usePageInFront} from '@library/core/navigation';
import {StoreEmitter, useEmitterState} from '@library/core/store';
import {useState} from 'react';

const changes = new StoreEmitter(0);

/** Who has changed a merchant, or a visit to him, tells the lists, which load again when they are next in front. */
export const merchantChanged = () => changes.emit(changes.value + 1);

/** Another number when merchants were changed on other pages, as soon as this one is seen again. */
export function useMerchantChanges(): number {
  const {isInFront} = usePageInFront();
  const newest = useEmitterState(changes);
  const [seen, setSeen] = useState(newest);
  if (isInFront && seen !== newest) setSeen(newest);
  return seen;
}
