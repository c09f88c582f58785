import {type SlicesOf, storeFactory} from '@library/core/store';
import {reducer as HomePage} from './homePage';

const slices = {HomePage};
export type KaState = SlicesOf<typeof slices>;

/** The one store of the app's pages and of what it lends. */
export const store = storeFactory(slices);
