import {useForeground} from '@library/shared/analytics';
import {useLocalLifeStart} from '@library/shared/localLife';
import {FormLook, type FormLookValue} from '@library/shared/ui';
import {type ReactNode, useEffect} from 'react';
import {awaitSalesperson} from './salesperson';

const formLook: FormLookValue = {mark: 'before', hasSmallArrow: true};

export function LocalLifeApp({children}: {children: ReactNode}) {
  useLocalLifeStart();
  const isInFront = useForeground();
  useEffect(() => (isInFront ? awaitSalesperson() : undefined), [isInFront]);
  return <FormLook value={formLook}>{children}</FormLook>;
}
