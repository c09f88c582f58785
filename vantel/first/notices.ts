import {makeNotices} from '../RefreshList/notices';
import {kit} from './kit';
import {Placeholder} from './Placeholder';

export const {EndNotice} = makeNotices({...kit, Placeholder});
