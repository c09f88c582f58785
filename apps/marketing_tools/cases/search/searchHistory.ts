import {createHistory} from '@library/shared/search';

/** The searches on all pages of the library. */
export const caseSearches = createHistory<string>({key: 'CaseHubSearchHistoryKeys', limit: 20});
