import {type Action, reducerMirror} from '@library/core/store';

export type LoginHomeState = {
  /** The messenger link of a sign-in that waits to be confirmed. */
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
