import {makeSwipeRow} from '../SwipeRow/SwipeRow';
import {kit} from './kit';

export const SwipeRow = makeSwipeRow(kit);
