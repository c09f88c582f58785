import {type Action, reducerMirror} from '@library/core/store';

export type LoginHomeState = {
  /** The link that opens the messenger for the user's confirmation; empty if there is none to wait for. */
  readonly tirrelUri: string;
};

const initial: LoginHomeState = {tirrelUri: ''};

export const {actions, actionTypes, reducer} = reducerMirror(
  ['tirrelLogin', 'updateTirrelUri'],
  'LoginHome',
  types => ({
    [types.updateTirrelUri]: (state, {payload: tirrelUri}: Action<string>) => ({...state, tirrelUri}),
  }),
  initial,
);
