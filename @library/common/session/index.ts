export {AppAfterLoginSetting} from './appAfterLogin';
export {mapVormCodeToAppKey} from './defaults';
export {sendUserAppStatus} from './device';
export {pageInstance} from './page';
export {RequestUtils} from './requestUtils';
export {ALL_ROLES_ID_MAP} from './roles';
export {watchSession} from './sessionCheck';
export {appLogin, autoLogin} from './signIn';
export {appLogout, ssoLogout} from './signOut';
export {
  changeObjectItem,
  default as appStorage,
  getObjectItem,
  rememberObject,
  setObjectItem,
  USER_HAS_AGREE_LAWS,
  USER_HAS_READ_AND_AGREE_LAWS,
} from './storage';
export type * from './types';
export {userInstance} from './user';
export {writeSessionCookies} from './webCookies';
