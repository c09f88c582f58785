export const AUTHORITY_KEY_IN_STORAGE = 'App-Portal-User-Session';

let token = '';
let did = '';

/**
 * The parts of the session that the HTTP clients send. This module imports nothing, so that all of them can read it.
 */
export const RequestUtils = {
  setToken: (value: string) => void (token = value),
  getToken: () => token,
  setDid: (value: string) => void (did = value),
  getDid: () => did,
  getAuthSessionKey: () => AUTHORITY_KEY_IN_STORAGE,
};
