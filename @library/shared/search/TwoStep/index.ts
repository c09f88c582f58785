export {Searched, type SearchedProps} from './Searched';
export {Searching, type SearchingProps} from './Searching';
export {slimHead} from './slimHead';
export type * from './types';
