import {deviceStorage} from '@platform/storage';
import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH} from './hosts';

const environment = !API_HOST_PROD_SWITCH ? 'quenby' : API_HOST_PPE_SWITCH ? 'ppe' : 'prod';
const keyOf = (key: string) => `${key}_${environment}`;

/** Flags for things that a phone shows only once, in each environment. */
export const FirstUseFlags = {
  /** If the phone can't read its storage, this doesn't count as the first use. */
  isFirstUse: (key: string) =>
    deviceStorage.getItem(keyOf(key)).then(
      used => used === null,
      () => false,
    ),
  setDidUseFlag: (key: string) => deviceStorage.setItem(keyOf(key), '1').catch(() => {}),
};
