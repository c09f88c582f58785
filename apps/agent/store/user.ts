import {fieldsOf, reducerMirror} from '@library/core/store';

type User = {
  /** The user's rights; missing until they are loaded. */
  readonly priviledge?: {readonly authCodes: readonly string[]};
};

const field = fieldsOf<User>();

export const {actions: userActions, reducer: userReducer} = reducerMirror(
  ['updatePriviledge'],
  'UserPage',
  types => ({[types.updatePriviledge]: field('priviledge')}),
  {} as User,
);
