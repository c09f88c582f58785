import {createHistory} from '@library/shared/search';

const BETWEEN = '&&&';

/** All keywords are stored as one text. */
export const searchHistory = createHistory<string>({
  key: 'strategy_app_search_history_list',
  codec: {write: keywords => keywords.join(BETWEEN), read: text => text.split(BETWEEN)},
});
