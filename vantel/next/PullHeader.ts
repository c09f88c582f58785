import {makePullHeader} from '../RefreshList/pullHeader';
import {kit} from './kit';

export const PullHeader = makePullHeader(kit);
