import {type SlicesOf, storeFactory} from '@library/core/store';
import {cantleCaseManage} from './cantleCaseManage';

const slices = {cantleCaseManage};
export type ToolkitState = SlicesOf<typeof slices>;

/** The one store of the app's pages and of what it lends. */
export const store = storeFactory(slices);
