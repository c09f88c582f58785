import {animationDisabledScreen, lazyPage} from '@library/core/navigation';
import {reducer} from './store';

declare global {
  interface HostRoutes {
    CustomerList: {tabKey?: number | string} | void;
    CustomerSearch: {type?: number} | void;
  }
}

export const CustomerPageRoute = {
  CustomerList: animationDisabledScreen(
    lazyPage(async () => (await import('./pages/CustomerList')).CustomerList),
  ),
  CustomerSearch: lazyPage(async () => (await import('./pages/CustomerSearch')).CustomerSearch),
};

export const CustomerPageReducers = {CustomerPage: reducer};
export type {CustomerListEmbedProps} from './useLentLists';
