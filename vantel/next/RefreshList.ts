import {makeRefreshList} from '../RefreshList/RefreshList';
import {Placeholder} from './Placeholder';
import {kit} from './kit';

export const RefreshList = makeRefreshList({...kit, Placeholder});
