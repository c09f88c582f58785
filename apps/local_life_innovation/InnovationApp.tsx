import {MaterialCheckIn} from '@library/shared/materialCheckIn';
import {FormLook, type FormLookValue} from '@library/shared/ui';
import type {ReactNode} from 'react';

const formLook: FormLookValue = {mark: 'before'};

/** Stands around the pages. The material that is checked in is that of the local services alone. */
export const InnovationApp = ({children}: {children: ReactNode}) => (
  <FormLook value={formLook}>
    <MaterialCheckIn mapPage="MapPage">{children}</MaterialCheckIn>
  </FormLook>
);
