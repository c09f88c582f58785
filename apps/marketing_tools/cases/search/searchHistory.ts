import {createHistory} from '@library/shared/search';

/** What was looked for in the library, on whichever of its pages. */
export const caseSearches = createHistory<string>({key: 'CaseHubSearchHistoryKeys', limit: 20});
