export {createHistory, type History, type HistoryOptions} from './history';
export type {SearchResult, SearchResultPressInfo, SearchTabProps} from './lentTab';
export {SearchField, type SearchFieldProps} from './SearchField';
