import {makeTips} from '../Tips/Tips';
import {kit} from './kit';

export const Tips = makeTips(kit);
