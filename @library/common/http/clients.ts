import type {AxiosRequestConfig} from 'axios';
import {DebugSettings} from '../config/debugSettings';
import {API_HOST_PROD_SWITCH, DEV_CONFIG, PROD_CONFIG} from '../config/hosts';
import {createPortalClient} from './portalClient';
import {swapHost} from './proxy';

const createPortal = (title: string, options?: AxiosRequestConfig) =>
  createPortalClient({
    headers: DebugSettings.getApiHeaders(),
    debugConfig: {
      saveRequest: true,
      saveResponse: true,
      proxyConfig: {
        title,
        envSwitch: API_HOST_PROD_SWITCH,
        envDescForShow: isProduction => (isProduction ? '当前使用线上环境' : '当前使用 Quenby 环境'),
        canModifyHeaders: true,
        getDefaultHeaders: isProduction => (isProduction ? PROD_CONFIG : DEV_CONFIG).headers,
        proxyHandler: swapHost(PROD_CONFIG.host, DEV_CONFIG.host),
      },
    },
    ...options,
  });

/** The host's client for the app portal. It takes whole addresses: see `paths.ts`. */
const fetchCaller = createPortal('Zorn 接口请求');

/** The same with every parameter encrypted. Nothing uses it yet. */
export const encryptedFetchCaller = createPortal('Zorn 加密请求', {encryptedParameters: true});

export default fetchCaller;
