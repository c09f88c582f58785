import {isSafari} from '../../device/isSafari';
import {createWayByAddresses} from './byAddresses';
import {createWayByEntries} from './byEntries';

/** Chrome names the entries of each frame in its history. Safari doesn't, and there the app leads by addresses. */
export const createWayBack = isSafari ? createWayByAddresses : createWayByEntries;
export type {LedFrame, WayBack} from './types';
