import {useForeground} from '@library/shared/analytics';
import {useLocalLifeStart} from '@library/shared/localLife';
import {type ReactNode, useEffect} from 'react';
import {awaitSalesperson} from './salesperson';

export function LocalLifeApp({children}: {children: ReactNode}) {
  useLocalLifeStart();
  const isInFront = useForeground();
  useEffect(() => (isInFront ? awaitSalesperson() : undefined), [isInFront]);
  return children;
}
