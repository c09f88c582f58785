import type {Id} from '@library/core/id';
import {StoreEmitter} from '@library/core/store';
import {createContext, type ReactNode, useContext, useState} from 'react';
import {BusinessLineType} from './api';

/** The business line of the current sign-in; for advertising also its customer and activity. */
export type BusinessLine = {
  readonly type: number;
  readonly customerId?: Id | null | undefined;
  readonly activityId?: Id | null | undefined;
};

/** The differences between the apps that record material. */
export type CheckInApp = {
  /** The name of the app's page for choosing a place. */
  mapPage: string;
  /** Accepts advertising material, too. */
  hasAdLine?: boolean;
};

const createLine = () => new StoreEmitter<BusinessLine>({type: BusinessLineType.INNOVATION});

const App = createContext({mapPage: 'MapPOI', hasAdLine: false, line: createLine()});

/**
 * Goes around the pages of an app that records material. Each opening of the app begins with a business line of its
 * own.
 */
export function MaterialCheckIn({mapPage, hasAdLine = false, children}: CheckInApp & {children: ReactNode}) {
  const [app] = useState(() => ({mapPage, hasAdLine, line: createLine()}));
  return <App value={app}>{children}</App>;
}

export const useCheckInApp = () => useContext(App);
