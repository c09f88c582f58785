import {appStorage, USER_HAS_AGREE_LAWS, USER_HAS_READ_AND_AGREE_LAWS} from '@library/common/session';
import {Toast} from 'vantel';

const PLEASE_AGREE = '请确认同意并勾选下方服务条款和隐私协议';

/** Whether the user has accepted the data protection terms. */
export const AppAuthorization = {
  checkAuth: async () => !!(await appStorage.getItem(USER_HAS_AGREE_LAWS)),
  setAuthAgree: () => appStorage.setItem(USER_HAS_AGREE_LAWS, '1'),
  clearAuth: () => appStorage.setItem(USER_HAS_AGREE_LAWS, ''),
};

/** Whether the user has read and accepted the terms of use. */
export const AuthorityManager = {
  check: async () => !!Number(await appStorage.getItem(USER_HAS_READ_AND_AGREE_LAWS)),
  async checkWithFeedback(text = PLEASE_AGREE) {
    const hasAgreed = await AuthorityManager.check();
    if (!hasAgreed) Toast.info(text);
    return hasAgreed;
  },
  setChecked: () => appStorage.setItem(USER_HAS_READ_AND_AGREE_LAWS, '1'),
  setUnChecked: () => appStorage.setItem(USER_HAS_READ_AND_AGREE_LAWS, '0'),
};

/** Shown when a sign-in button is pressed before the terms are accepted. */
export const toastInvalidFeedback = () => Toast.info(PLEASE_AGREE);
