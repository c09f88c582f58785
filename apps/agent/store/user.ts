import {fieldsOf, reducerMirror} from '@library/core/store';

type User = {
  /** What the agency's back end allows the user; nothing until it has said so. */
  readonly priviledge?: {readonly authCodes: readonly string[]};
};

const field = fieldsOf<User>();

export const {actions: userActions, reducer: userReducer} = reducerMirror(
  ['updatePriviledge'],
  'UserPage',
  types => ({[types.updatePriviledge]: field('priviledge')}),
  {} as User,
);
