import {type SlicesOf, storeFactory} from '@library/core/store';
import {useSelector} from 'react-redux';
import {GLOBAL_SEARCH_NAME, type GlobalSearch, globalSearchReducer} from './globalSearch';

const slices = {[GLOBAL_SEARCH_NAME]: globalSearchReducer};
type ChannelState = SlicesOf<typeof slices>;

/** The one store of the cards on the home page, of their filter bar and of the app's pages. */
export const store = storeFactory(slices);

export const useGlobalSearch = <Part>(read: (state: GlobalSearch) => Part): Part =>
  useSelector((state: ChannelState) => read(state[GLOBAL_SEARCH_NAME]));
