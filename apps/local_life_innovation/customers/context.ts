import {createContext} from 'react';
import type {GrayMap} from '../api/bd';

/** Settings that the page loads for the rows of its customers. */
export type CustomerManageState = {
  /** Whether group purchases for chains are switched off. */
  brandChainStoreDisabledFlag?: boolean;
  grayConfig?: GrayMap | undefined;
};

export const CustomerManageContext = createContext<CustomerManageState>({});
