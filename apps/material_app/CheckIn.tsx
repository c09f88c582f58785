import {MaterialCheckIn} from '@library/shared/materialCheckIn';
import type {ReactNode} from 'react';

/** The check-in of promotion material, for the local services and for advertising customers. */
export const CheckIn = ({children}: {children: ReactNode}) => (
  <MaterialCheckIn hasAdLine mapPage="MapPOI">
    {children}
  </MaterialCheckIn>
);
