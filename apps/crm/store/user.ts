/*
 * Holds the user's employee records, which start as empty objects so that they can be read before
 * `loadUser.ts` has dispatched an answer.
 */
import {fieldsOf, reducerMirror} from '@library/core/store';
import type {SaleUserInfo} from '@library/shared/services/sales';

type User = {readonly userInfo: SaleUserInfo};

const field = fieldsOf<User>();

export const {actions: userActions, reducer: userReducer} = reducerMirror(
  ['receiveUserInfo'],
  'User',
  types => ({[types.receiveUserInfo]: field('userInfo')}),
  {userInfo: {auth_employee: {}, opt_employee: {}}} as User,
);
