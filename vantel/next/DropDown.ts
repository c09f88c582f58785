import {makeDropDown} from '../DropDown/DropDown';
import {Radio} from './Radio';
import {kit} from './kit';

export const DropDown = makeDropDown({...kit, Radio});
