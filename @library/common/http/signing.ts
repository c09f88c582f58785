import {OstrelAppManager} from '@library/core/appManager';
import {AxiosError, type InternalAxiosRequestConfig} from 'axios';
import {RequestUtils} from '../session/requestUtils';
import {loadCiphers, requestCipher} from './cipher';
import {getQueryString, parseQueryString} from './query';

/** Whether the values of the parameters can be encrypted one by one, which isn't so for an upload. */
const isSealable = (value: unknown): value is object => {
  const prototype = typeof value === 'object' && value !== null ? Object.getPrototypeOf(value) : undefined;
  return prototype === null || prototype === Object.prototype || Array.isArray(value);
};

/** The parameters that are signed: the body, or without one the query in the address. */
function parametersOf({data, url = ''}: InternalAxiosRequestConfig): unknown {
  if (data !== undefined && data !== null && data !== '') return data;
  const query = url.indexOf('?');
  return query < 0 ? {} : parseQueryString(url.slice(query + 1));
}

/** Encrypts each value as JSON. Values without a JSON text are left out, as in any JSON body. */
const encryptValues = (parameters: object) =>
  Object.fromEntries(
    Object.entries(parameters)
      .map(([name, value]) => [name, JSON.stringify(value)] as const)
      .filter(([, text]) => text !== undefined)
      .map(([name, text]) => [name, requestCipher.aesEncrypt(text)]),
  );

/** Adds the app, the device and the time to a request, signs it, and encrypts its parameters. */
export async function signRequest(config: InternalAxiosRequestConfig): Promise<InternalAxiosRequestConfig> {
  await loadCiphers().catch(cause => {
    // Without a network the ciphers can't be loaded, which counts as a failed request.
    const request = {status: 0, responseText: '', timedOut: false};
    throw Object.assign(new AxiosError('Network Error', 'ERR_NETWORK', config, request), {cause});
  });
  const {url = '', headers} = config;
  const parameters = parametersOf(config);
  // Uploads and texts aren't encrypted.
  const asked = config.encryptedParameters === true || requestCipher.checkIsEncryptUrl(url);
  const isEncrypted = asked && !requestCipher.isDevMode && isSealable(parameters);

  const isPlain = String(!isEncrypted);
  const seconds = String(Math.floor(Date.now() / 1000));
  const app = OstrelAppManager.getCurrentMicroAppKey();
  const signed = isSealable(parameters) || typeof parameters === 'string' ? parameters : {};

  const {aesEncrypt} = requestCipher;
  headers.set({
    'Ostrel-App-Did': RequestUtils.getDid(),
    'Decrypt-Env-Mode': aesEncrypt(isPlain),
    'Dev-Mode': aesEncrypt(String(requestCipher.isDevMode)),
    'Active-App': aesEncrypt(app === 'ostrel_app' || !app ? 'common' : app),
    Did: aesEncrypt(RequestUtils.getDid()),
    'Service-Id': aesEncrypt(String(requestCipher.SERVICE_ID)),
    'Random-Str': aesEncrypt(requestCipher.randomSecurityStr()),
    'Time-Stamp': aesEncrypt(seconds),
    'Finger-Print': aesEncrypt(requestCipher.digestString(signed, seconds, isPlain)),
    'Safe-Key': requestCipher.getSafeAesKey().key,
    'Safe-Key-Iv': requestCipher.getSafeAesKey().iv,
  });
  if (!isEncrypted) return config;

  const encrypted = encryptValues(parameters);
  if (config.method?.toLowerCase() === 'get')
    config.url = `${url.split('?')[0]}?${getQueryString(encrypted)}`;
  else config.data = encrypted;
  return config;
}
