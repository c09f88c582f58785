export {PagedList, type PagedListHandle, type PagedListProps, type PagedListTexts} from './PagedList';
export type {PagedPhase, PagedRequest} from './rows';
