export {slimHead, smallChips} from './looks';
export {Searched, type SearchedProps} from './Searched';
export {Searching, type SearchingProps} from './Searching';
export type * from './types';
