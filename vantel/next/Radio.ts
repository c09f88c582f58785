import {makeRadio} from '../Radio/Radio';
import {kit} from './kit';

export const Radio = makeRadio(kit);
