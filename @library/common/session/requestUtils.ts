export const AUTHORITY_KEY_IN_STORAGE = 'App-Portal-User-Session';

let token = '';
let did = '';

/** What the HTTP clients send of the session. Imports nothing, so that every layer of the clients may read it. */
export const RequestUtils = {
  setToken: (value: string) => void (token = value),
  getToken: () => token,
  setDid: (value: string) => void (did = value),
  getDid: () => did,
  getAuthSessionKey: () => AUTHORITY_KEY_IN_STORAGE,
};
