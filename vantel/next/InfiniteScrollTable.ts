import {makeInfiniteScrollTable} from '../InfiniteScrollTable/InfiniteScrollTable';
import {kit} from './kit';
import {Placeholder} from './Placeholder';

export const InfiniteScrollTable = makeInfiniteScrollTable({...kit, Placeholder});
