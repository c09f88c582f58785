import type {Id} from '@library/core/id';
import {StoreEmitter} from '@library/core/store';
import {createContext, type ReactNode, useContext, useState} from 'react';
import {BusinessLineType} from './api';

/** The line of the material that is being signed in; of an advertising one, for whom and what, too. */
export type BusinessLine = {
  readonly type: number;
  readonly customerId?: Id | null | undefined;
  readonly activityId?: Id | null | undefined;
};

/** In what the apps differ that record material. */
export type CheckInApp = {
  /** The app's page on which a place is picked. */
  mapPage: string;
  /** Takes advertising material, too. */
  hasAdLine?: boolean;
};

const createLine = () => new StoreEmitter<BusinessLine>({type: BusinessLineType.INNOVATION});

const App = createContext({mapPage: 'MapPOI', hasAdLine: false, line: createLine()});

/** Stands around the pages of an app that records material. Opened anew, the app begins with its own line. */
export function MaterialCheckIn({mapPage, hasAdLine = false, children}: CheckInApp & {children: ReactNode}) {
  const [app] = useState(() => ({mapPage, hasAdLine, line: createLine()}));
  return <App value={app}>{children}</App>;
}

export const useCheckInApp = () => useContext(App);
