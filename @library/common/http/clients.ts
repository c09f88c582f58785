import {DebugSettings} from '../config/debugSettings';
import {createBackend} from './backend';

/** The host's own client: the app portal. Its addresses are whole ones, see `paths.ts`. */
const fetchCaller = createBackend({headers: DebugSettings.getApiHeaders()});

/** The same with every parameter encrypted. */
export const encryptedFetchCaller = createBackend({
  headers: DebugSettings.getApiHeaders(),
  encryptedParameters: true,
});

export default fetchCaller;
