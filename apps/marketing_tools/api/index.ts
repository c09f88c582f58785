export {cardApi, type CardFields} from './businessCard';
export {fetch} from './client';
export {API, type CaseQuery} from './endpoints';
export {type ApiConfigEntry, globalApiConfig} from './globalApiConfig';
export type * from './types';
