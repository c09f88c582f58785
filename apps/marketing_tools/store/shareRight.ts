import {keepLatest} from '@library/core/store';
import {call} from '@library/shared/http';
import {API} from '../api';
import {store} from '.';
import {CantleCaseActions} from './cantleCaseManage';

/** Stands ready: whether the user may share with WeChat once more. */
export const postRequestRemainShareCount = keepLatest(
  async () => (await call(API.postRemainShareCount, {type: 'add'}))?.canShare === true,
  canShare => store.dispatch(CantleCaseActions.receivePostRequestRemainShareCount(canShare)),
);
