import {makeSwitch} from '../Switch/Switch';
import {kit} from './kit';

export const Switch = makeSwitch(kit);
