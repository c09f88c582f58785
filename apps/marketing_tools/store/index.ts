import {type SlicesOf, storeFactory} from '@library/core/store';
import {authDetail} from './authDetail';
import {cantleCaseManage} from './cantleCaseManage';
import {privateLibrary} from './privateLibrary';
import {radar} from './radar';

const slices = {authDetail, cantleCaseManage, privateLibrary, radar};
export type ToolkitState = SlicesOf<typeof slices>;

/** The one store of the app's pages and of what it lends. */
export const store = storeFactory(slices);
