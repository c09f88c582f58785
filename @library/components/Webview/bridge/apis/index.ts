import type {BridgeApiTable} from '../types';
import {appApis} from './app';
import {linkApis} from './links';
import {locationApis} from './location';
import {mediaApis} from './media';

/** The functions that the maker's web pages can call, by their names. */
export const bridgeApis: BridgeApiTable = {...appApis, ...locationApis, ...mediaApis, ...linkApis};
