import {store} from '.';
import {commonActions} from './common';

/** Makes the lists and the customer's page load again. */
export const customersChanged = () =>
  void store.dispatch(commonActions.updatePageRefreshInfo(['CustomerList', 'CustomerDetail']));
