export {fetch} from './client';
export {API, type CaseQuery} from './endpoints';
export type * from './types';
