/*
 * Holds the user in the store and replaces it whole when `receiveUserInfo` arrives.
 */
import {type Action, reducerMirror} from '@library/core/store';
import type {AuthCodeItem, SaleUserInfo} from '../app/user';

type HomePage = {readonly user: SaleUserInfo & {readonly auth?: readonly AuthCodeItem[]}};

const nobody: SaleUserInfo = {auth_employee: {}, opt_employee: {}};

export const {actions, actionTypes, reducer} = reducerMirror(
  ['receiveUserInfo'],
  'HomePage',
  types => ({
    // `nobody` fills in whichever map the data lacks. The old state isn't merged, so an earlier
    // `auth` is dropped.
    [types.receiveUserInfo]: (_state: HomePage, {payload}: Action<{readonly data: SaleUserInfo}>) => ({
      user: {...nobody, ...payload.data},
    }),
  }),
  {user: {...nobody, auth: []}} as HomePage,
);
