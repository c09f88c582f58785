import {store} from '.';
import {commonActions} from './common';

/** The lists load anew, and the customer's own page. */
export const customersChanged = () =>
  void store.dispatch(commonActions.updatePageRefreshInfo(['CustomerList', 'CustomerDetail']));
