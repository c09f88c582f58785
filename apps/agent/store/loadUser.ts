import {keepLatest} from '@library/core/store';
import {call, listOf, tellFailure} from '@library/shared/http';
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
    const user = await loadRights();
    // The rights are there, so nothing needs to be asked for again.
    await loadLeaderSale(user).catch(tellFailure);
  } finally {
    tellWaiting();
  }
}
