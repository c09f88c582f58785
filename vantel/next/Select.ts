import {makeSelect} from '../Select/Select';
import {kit} from './kit';

export const Select = makeSelect(kit);
