import {MaterialCheckIn} from '@library/shared/materialCheckIn';
import {FormLook, type FormLookValue} from '@library/shared/ui';
import type {ReactNode} from 'react';

const formLook: FormLookValue = {mark: 'before'};

/** The frame around the app's pages. They only check in material of the local services. */
export const InnovationApp = ({children}: {children: ReactNode}) => (
  <FormLook value={formLook}>
    <MaterialCheckIn mapPage="MapPage">{children}</MaterialCheckIn>
  </FormLook>
);
