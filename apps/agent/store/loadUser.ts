import {keepLatest} from '@library/core/store';
import {call, listOf} from '@library/shared/http';
import {type AgencyUser, userApis} from '../api/user';
import {describeUser, tellWaiting} from '../events';
import {store} from '.';
import {userActions} from './user';

const loadRights = keepLatest(
  async (): Promise<AgencyUser> => (await call(userApis.fetchUserInfo)) ?? {},
  ({authCodes}) => store.dispatch(userActions.updatePriviledge({authCodes: listOf<string>(authCodes)})),
);

const loadLeaderSale = keepLatest(
  async (_user: AgencyUser) => (await call(userApis.fetchLeaderSale)) ?? {},
  (sale, user) => describeUser(user, sale),
);

/** Loads the user's rights, and then for analytics the salesperson who looks after his agency. */
export async function loadUser() {
  try {
    await loadLeaderSale(await loadRights());
  } finally {
    tellWaiting();
  }
}
