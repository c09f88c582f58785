import type {BridgeApiTable} from '../types';

/** What every web page of the maker's may call, by method name. */
export const bridgeApis: BridgeApiTable = {};
