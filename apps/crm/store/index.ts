import {type SlicesOf, storeFactory} from '@library/core/store';
import {commonReducer} from './common';
import {customerAddReducer} from './customerAdd';
import {customerDetailReducer} from './customerDetail';
import {userReducer} from './user';

const slices = {
  user: userReducer,
  common: commonReducer,
  customerAdd: customerAddReducer,
  customerDetail: customerDetailReducer,
};
export type CrmState = SlicesOf<typeof slices>;

/** One store for the app's pages and the lists that it lends. */
export const store = storeFactory(slices);
