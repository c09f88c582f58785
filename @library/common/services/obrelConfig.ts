import {makeFullPath} from '../config/companyPaths';
import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH} from '../config/hosts';
import {settings} from '../config/settings';

const VALID_SECONDS = 1800;

const path = '/api/v1/resource/asset';
const environment = API_HOST_PROD_SWITCH
  ? {url: makeFullPath(path, settings.obrelHost), keys: settings.obrelKeys, splash: '701', dialog: '702'}
  : {
      url: makeFullPath(path, settings.obrelTestHost),
      keys: settings.obrelTestKeys,
      splash: '16513',
      dialog: '16520',
    };

const [accessKey = '', secretKey = ''] = environment.keys;

export const OBREL_ENV_CONFIG = {
  url: environment.url,
  accessKey,
  secretKey,
  headers: (API_HOST_PROD_SWITCH && API_HOST_PPE_SWITCH
    ? {'x-use-ppe': 1, 'x-qz-env': 'ppe_obrel'}
    : {}) as Record<string, string | number>,
};

export const OBREL_SPLASH_SCREEN_ASSET_ID = environment.splash;
export const OBREL_HOME_PAGE_DIALOG_ASSET_ID = environment.dialog;
export const ASSET_ID_LIST = [OBREL_SPLASH_SCREEN_ASSET_ID, OBREL_HOME_PAGE_DIALOG_ASSET_ID] as const;
export const OBREL_FETCH_UPDATE_INTERVAL = 600_000;

/** Signs the body with the key pair, by which the service knows the app. The signature is valid for half an hour. */
export async function signBody(access: string, secret: string, body: string): Promise<string> {
  const {sha256Hmac} = await import('@platform/hashes');
  const prefix = `${access}/${Math.round(Date.now() / 1000)}/${VALID_SECONDS}`;
  return `${prefix}/${sha256Hmac(sha256Hmac(secret, prefix), body)}`;
}
