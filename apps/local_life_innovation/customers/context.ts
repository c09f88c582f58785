import {createContext} from 'react';
import type {GrayMap} from '../api/bd';

/** What the page knows that its customers' rows need. */
export type CustomerManageState = {
  /** Nobody can open a group purchase for a chain now. */
  brandChainStoreDisabledFlag?: boolean;
  grayConfig?: GrayMap | undefined;
  /** How often a search has done something for a customer: the lists below it are out of date then. */
  changes?: number;
};

export const CustomerManageContext = createContext<CustomerManageState>({});
