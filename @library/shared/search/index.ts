export {
  createHistory,
  type History,
  type HistoryCodec,
  type HistoryOptions,
  type HistoryStore,
  memoryStore,
  withNewest,
} from './history';
export {HistoryPanel, type HistoryPanelProps} from './HistoryPanel';
export type {SearchResult, SearchResultPressInfo, SearchTabProps} from './lentTab';
export {SearchField, type SearchFieldProps} from './SearchField';
export {SearchHead, type SearchHeadProps} from './SearchHead';
export {SearchView, type SearchViewProps} from './SearchView';
export {useHistory} from './useHistory';
