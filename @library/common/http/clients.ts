import {DebugSettings} from '../config/debugSettings';
import {type BackendOptions, createBackend} from './backend';

const portal: BackendOptions = {headers: DebugSettings.getApiHeaders(), givesBodyForNothing: true};

/** The host's own client: the app portal. Its addresses are whole ones, see `paths.ts`. */
const fetchCaller = createBackend(portal);

/** The same with every parameter encrypted. */
export const encryptedFetchCaller = createBackend({...portal, encryptedParameters: true});

export default fetchCaller;
