import {makeProgress} from '../Progress/Progress';
import {kit} from './kit';

export const Progress = makeProgress(kit);
