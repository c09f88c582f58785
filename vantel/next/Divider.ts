import {makeDivider} from '../Divider/Divider';
import {kit} from './kit';

export const Divider = makeDivider(kit);
