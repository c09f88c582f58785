import {makeRate} from '../Rate/Rate';
import {kit} from './kit';

export const Rate = makeRate(kit);
