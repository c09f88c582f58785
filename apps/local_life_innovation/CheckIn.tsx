import {MaterialCheckIn} from '@library/shared/materialCheckIn';
import type {ReactNode} from 'react';

/** Material of the local services alone. */
export const CheckIn = ({children}: {children: ReactNode}) => (
  <MaterialCheckIn mapPage="MapPage">{children}</MaterialCheckIn>
);
