import {createContext} from 'react';
import type {GrayMap} from '../api/bd';

/** What the page knows that its customers' rows need. */
export type CustomerManageState = {
  /** Nobody can open a group purchase for a chain now. */
  brandChainStoreDisabledFlag?: boolean;
  grayConfig?: GrayMap | undefined;
};

export const CustomerManageContext = createContext<CustomerManageState>({});
