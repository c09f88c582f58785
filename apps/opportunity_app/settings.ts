import {appSettings} from '@library/common/config';

/** For sales. */
export const settings = appSettings({
  /** The id of this app as a mini-program of the messenger, needed for its sign-in. */
  miniProgramId: 'pellumo-opportunity',
  /** The mini-program of sales, with pages for customers and tasks in the messenger. */
  salesMiniProgramId: 'pellumo-sales',
  /** The pictures of the messenger's users, below `/platform/api/v1/user/avatar/`. */
  messengerAvatarHost: 'https://messenger.pellumo.example',
});
