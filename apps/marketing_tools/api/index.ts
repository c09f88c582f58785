export {cardApi} from './businessCard';
export {fetch} from './client';
export {API, type CaseQuery, type ShareContentType, type TrackQuery} from './endpoints';
export {type ApiConfigEntry, globalApiConfig} from './globalApiConfig';
export type * from './types';
