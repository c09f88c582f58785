import {type SlicesOf, storeFactory} from '@library/core/store';
import {useSelector} from 'react-redux';
import {userReducer} from './user';

const slices = {user: userReducer};
export type AgentState = SlicesOf<typeof slices>;

export const store = storeFactory(slices);

/** The right to switch plans on and off and to change what they may spend. */
const EDIT_PLAN_STATUS = 'func.optimize.write';

export const useMayChangePlans = (): boolean =>
  useSelector(({user}: AgentState) => user.priviledge?.authCodes.includes(EDIT_PLAN_STATUS) ?? false);
