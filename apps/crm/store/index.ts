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

/** The one store of the app's pages and of the lists that it lends. */
export const store = storeFactory(slices);
