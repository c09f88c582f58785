import {MaterialCheckIn} from '@library/shared/materialCheckIn';
import type {ReactNode} from 'react';

/** Material of the local services and of advertising customers. */
export const CheckIn = ({children}: {children: ReactNode}) => (
  <MaterialCheckIn hasAdLine mapPage="MapPOI">
    {children}
  </MaterialCheckIn>
);
