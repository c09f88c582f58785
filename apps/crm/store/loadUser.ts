/*
 * Fetches the user's two employee records and puts them into the `user` slice.
 */
import {keepLatest} from '@library/core/store';
import {call} from '@library/shared/http';
import type {SaleUserInfo} from '@library/shared/services/sales';
import {saleApi} from '../api/gateway';
import {store} from '.';
import {userActions} from './user';

/** It shows no toast: each caller handles a failure itself. */
export const loadUserInfo = keepLatest(
  async (): Promise<SaleUserInfo> => {
    const {auth_employee, opt_employee} = (await call(saleApi.getUserInfo, {}, {quiet: true})) ?? {};
    // A missing record becomes an empty object, as in the slice's first state, so readers needn't
    // check for it.
    return {auth_employee: auth_employee ?? {}, opt_employee: opt_employee ?? {}};
  },
  userInfo => store.dispatch(userActions.receiveUserInfo(userInfo)),
);
