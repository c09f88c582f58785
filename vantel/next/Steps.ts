import {makeSteps} from '../Steps/Steps';
import {kit} from './kit';

export const Steps = makeSteps(kit);
