import type {BridgeApiTable} from '../types';
import {appApis} from './app';
import {linkApis} from './links';
import {locationApis} from './location';
import {mediaApis} from './media';

/** What every web page of the maker's may call, by method name. */
export const bridgeApis: BridgeApiTable = {...appApis, ...locationApis, ...mediaApis, ...linkApis};
